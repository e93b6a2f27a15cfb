/*
 * Shows a number that climbs from 1 to the count of tiles, then hides itself. Setup starts the
 * tween, its end triggers the hiding clip, and that clip's end releases the effect.
 */
using System.Globalization;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Combines;

/// <summary>Counts the tiles that a colour bomb sweeps off the board.</summary>
public sealed class DiscoRushCollect : ActivePoolItem
{
    private const string HideTrigger = "Hide";

    [Authored]
    internal UiText _amountText = null!;

    private Animator? _animator;

    public override void OnInstantiate()
    {
        if (!_initialized)
            _animator = SceneObject.Get<Animator>();

        base.OnInstantiate();
    }

    public override void OnRelease()
    {
        // Stops the count that Setup registered under this owner, so it cannot write into a pooled
        // object.
        this.StopTweens();
        base.OnRelease();
        if (!_initialized)
            _animator?.Rebind();
    }

    public void Setup(float totalDuration, int countOfTilesToDestroy)
    {
        UpdateText(1);
        // Values in between are rounded, with halves going to the even number: 2.5 shows 2 and 3.5
        // shows 4. The end writes the exact count.
        Tweens.Value(1, countOfTilesToDestroy, totalDuration, value => UpdateText((int)MathF.Round(value)), owner: this)
            .WhenDone(() =>
            {
                UpdateText(countOfTilesToDestroy);
                _animator?.SetTrigger(HideTrigger);
            });
    }

    /// <summary>Called when the clip that hides the counter ends.</summary>
    public void OnAnimationEnded() => SceneObject.Release();

    private void UpdateText(int value) => _amountText.Text = value.ToString(CultureInfo.InvariantCulture);
}
