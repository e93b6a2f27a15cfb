/*
 * Runs a dialog as one asynchronous loop. SetupDialog resets the parts and starts RunDialogAsync,
 * which hands the queued phrases to SayAsync one at a time. Taps reach the loop only through the
 * _clicked flag, which it polls. Characters are loaded at their first phrase and kept for later
 * ones. After the last phrase the content fades out and the modal closes, unless the token was
 * cancelled before.
 */
using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Narrative;

/// <summary>Shows a dialog phrase by phrase. A tap finishes a phrase's appearance, and a later one goes on to the next.</summary>
public sealed class DialogModalViewPresenter : ModalsViewPresenter, IDialogModalViewPresenter
{
    private const float TimeOfMessageAppearingAnimation = 0.6f;
    /// <summary>
    /// The pause after a skip is longer, since the phrase was cut short. A tap at 0.2 s lets the
    /// next one count from 0.9 s, the same moment as without a tap: 0.6 + 0.3.
    /// </summary>
    private const float TimeOfNonSkippableRangeWithSkippingIntro = 0.7f;
    private const float TimeOfNonSkippableRangeWithoutSkippingIntro = 0.3f;
    private const float FadeSeconds = 0.25f;

    [Authored]
    internal CustomMessageManager _messageManager = null!;

    /// <summary>The effect templates, which a phrase names by their object's name.</summary>
    [Authored]
    internal List<SceneObject> _specialFXSerialized = [];

    [Authored]
    internal UiGroup _group = null!;

    [Authored]
    internal UiButton _okButton = null!;

    [Authored]
    internal DialogHeaderView _dialogHeader = null!;

    private readonly List<CharacterData> _charactersAsset = [];
    private GenericResourceProvider _resources = null!;
    private bool _clicked;

    public void SetupDialog(
        string dialogUid, Dialog dialog, DialogType dialogType, IReadOnlyDictionary<string, object>? specialParams)
    {
        // Replacing the handler keeps a second dialog on the same view from adding another one.
        _okButton.ReplaceOnClick(Click);
        _messageManager.Reset();
        _dialogHeader.RefreshForType(dialogType, specialParams);
        RunDialogAsync(dialog, specialParams, ActiveToken).Forget();
    }

    public void Click() => _clicked = true;

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _resources = context.Resolve<GenericResourceProvider>();
        _dialogHeader.Init(context);
    }

    private async Task RunDialogAsync(Dialog dialog, IReadOnlyDictionary<string, object>? specialParams, CancellationToken hidden)
    {
        try
        {
            // A tap left from an earlier dialog would otherwise skip the first phrase's
            // appearance.
            _clicked = false;
            Fade(from: 0, to: 1);
            while (dialog.IsNotEmpty)
                await SayAsync(dialog.GetMessage(), specialParams, hidden);

            await TriggerOutroAsync(hidden);
        }
        finally
        {
            // Nothing else closes this modal, so a failure has to as well.
            if (!hidden.IsCancellationRequested)
                OnCloseButtonClick();
        }
    }

    /// <summary>
    /// The fade and the speakers' outro run side by side, but only the outro is awaited.
    /// </summary>
    private Task TriggerOutroAsync(CancellationToken hidden)
    {
        Fade(from: 1, to: 0);
        return _messageManager.TriggerOutroAsync(hidden);
    }

    private void Fade(float from, float to)
    {
        _group.Alpha = from;
        Tweens.Value(from, to, FadeSeconds, alpha => _group.Alpha = alpha, _group);
    }

    private async Task SayAsync(Phrase phrase, IReadOnlyDictionary<string, object>? specialParams, CancellationToken hidden)
    {
        CharacterData? character = await FindCharacterAsync(phrase.CharacterPrefab ?? "");
        // The load gets no token, so without this check a phrase could still appear after the
        // dialog was hidden.
        hidden.ThrowIfCancellationRequested();
        // Without its character a phrase is passed over, and the loop goes on without waiting for
        // a tap.
        if (character is null)
            return;

        // If two templates share a name, the last one wins. Without a match the phrase shows with
        // no effect.
        SceneObject? effect = _specialFXSerialized.FindLast(template => template.Name == phrase.Specialfx);
        _messageManager.ShowMessage(phrase, specialParams, character, effect);
        double appeared = FrameTime.Now + TimeOfMessageAppearingAnimation;
        await Frames.Until(() => _clicked || FrameTime.Now >= appeared, hidden);

        // Remembered now, because the flag is cleared before the wait for the next tap.
        bool isSkipped = _clicked;
        if (isSkipped)
            _messageManager.FastForwardCurrentMessage();
        await Frames.Delay(
            isSkipped ? TimeOfNonSkippableRangeWithSkippingIntro : TimeOfNonSkippableRangeWithoutSkippingIntro, hidden);

        // Taps made during the pause are dropped, so that a quick double tap can't pass a phrase
        // unread.
        _clicked = false;
        await Frames.Until(() => _clicked, hidden);
        // Cleared again, or the tap that moves on would also skip the next phrase's appearance.
        _clicked = false;
    }

    /// <summary>Loads a character once for the life of the view. One that can't be loaded is logged and gives null.</summary>
    private async Task<CharacterData?> FindCharacterAsync(string name)
    {
        if (_charactersAsset.Find(known => known.Name == name) is { } loaded)
            return loaded;

        // A failure costs only this character's phrase, and since nothing is stored, a later
        // phrase tries the load again. Cancellation isn't caught, so it ends the whole loop.
        try
        {
            SceneObject template = await _resources.CacheAndLoadAsync<SceneObject>(this, name, AssetLoadPriority.Immediately);
            var character = new CharacterData(name, Templates.Copy(template, Transform, active: false));
            _charactersAsset.Add(character);
            return character;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(LogCat.Narrative, $"Couldn't load character prefab: {name}");
            return null;
        }
    }
}
