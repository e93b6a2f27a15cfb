/*
 * Starts a routine that drops five coins, waits three seconds and repeats. The component passes
 * itself to each coin as the executor of its coroutines, so the public StartCoroutine and
 * StopCoroutine only forward to the component's own routines.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.Ui.Effects;

namespace Tilewind.DevTools.Gallery;

/// <summary>Drops a few coins again and again. A tap collects one early.</summary>
internal sealed class CurrencyDropPage : Component, ICoroutineExecutor
{
    private const float RoundSeconds = 3;

    [GalleryPage("currency-drop")]
    public static void Show(GallerySheet sheet) => new SceneObject("Drops", sheet.Root.Transform).Add<CurrencyDropPage>();

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    protected override void OnStarted() => StartRoutine(DropCoins());

    private IEnumerator DropCoins()
    {
        // The loop has no end of its own; the wait at its bottom hands control back between
        // rounds.
        while (true)
        {
            for (int side = -2; side <= 2; side++)
            {
                // Dividing by 2f gives sideways speeds of -1, -0.5, 0, 0.5 and 1. Integer division
                // would turn the middle three into 0.
                Templates.Copy(Templates.Get(CurrencyDropTemplate.Name)!, Transform).Get<GenericCurrencyDropable>()!
                    .StartDrop(this, onFinish: null, xSpeedMultiplier: side / 2f, onlyOneCurrency: false);
            }

            yield return Wait.Seconds(RoundSeconds);
        }
    }
}
