/*
 * Stages a dialog phrase by phrase. ShowMessage first completes the previous phrase and clears its
 * bubble and effect. A speaker already in the slot speaks at once; otherwise anyone standing there
 * leaves first, then Enter places the new speaker, and after a delay Speak opens the bubble and
 * the effect. These steps share the slot map, the current bubble, the effect and the two delays.
 * TriggerOutroAsync ends a dialog with its exits played, while Reset clears the stage.
 */
using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;

namespace Tilewind.Meta.Narrative;

/// <summary>Shows one phrase at a time: it brings in the speaker and replaces the previous bubble.</summary>
/// <remarks>
/// Slots 0 to 3 are fixed places with a scale each. In any other slot a character stands where its own template says.
/// A slot holds one character, and a character stands in one slot.
/// </remarks>
public sealed class CustomMessageManager : QzvComponent
{
    private const int PreparedBubbles = 2;

    [Authored]
    internal DialogsSettings _settings = new();

    [Authored]
    internal Vector2[] _fixedPlaces = [];

    /// <summary>
    /// Indexed by the same slot as the fixed places. IsFixed checks only the places, so there must
    /// be at least as many scales.
    /// </summary>
    [Authored]
    internal float[] _characterScales = [];

    [Authored]
    internal Transform _charactersHolder = null!;

    [Authored]
    internal Transform _messagesHolder = null!;

    [Authored]
    internal GenericNarrativeMessage _messagePrefab = null!;

    private readonly Dictionary<int, NarrativeCharacterWidget> _shownCharacters = [];
    private GoPool? _genericMessagesPool;
    private GenericNarrativeMessage? _shownMessage;
    private SceneObject? _specialFX;
    private Tween? _characterSwitchingTween;
    private Tween? _characterFirstSpeechBubbleTween;

    private GoPool Bubbles => _genericMessagesPool ??= new GoPool(
        _messagePrefab.SceneObject, _messagesHolder, PreparedBubbles, static bubble => bubble.SetActive(false));

    /// <summary>Starts to show a phrase. One without a usable speaker is logged and not shown.</summary>
    public void ShowMessage(
        Phrase? message,
        IReadOnlyDictionary<string, object>? specialParams,
        CharacterData? character,
        SceneObject? effectTemplate)
    {
        // The checks come before any change, so a rejected phrase leaves the current speaker and
        // bubble as they are.
        if (message is not { } phrase || character is null)
        {
            QzvDebug.LogError(LogCat.Narrative, message is null ? "Phrase is missing" : "CharacterData is missing");
            return;
        }

        if (!character.Go.IsAlive())
        {
            QzvDebug.LogError(LogCat.Narrative, $"character.go or transform is null for {phrase.Text}");
            return;
        }

        if (character.Go.Get<NarrativeCharacterWidget>() is not { } speaker)
        {
            QzvDebug.LogError(LogCat.Narrative, $"NarrativeCharacterWidget is null for {phrase.Text}");
            return;
        }

        // Finishing comes before hiding: it runs a pending Enter or Speak of the previous phrase
        // now, so that its bubble exists to be hidden and neither step fires later into the new
        // phrase.
        FastForwardCurrentMessage();
        HidePrevious();
        int slot = phrase.Position;
        // If both slots are the same, the code below decides: a speaker who stays is not hidden,
        // and for another one the result of HideCharacterAt tells whether to wait.
        if (phrase.HideCharacterAtPosition != slot)
            HideCharacterAt(phrase.HideCharacterAtPosition);

        // Read before the slot is cleared, because the delay for a slot that is not fixed uses the
        // leaving character's hide duration.
        NarrativeCharacterWidget? standing = _shownCharacters.GetValueOrDefault(slot);
        bool isOnStage = standing == speaker;
        AudioProxy.PlaySound(isOnStage ? NarrativeSounds.Bubble : NarrativeSounds.BubbleWithCharacter);
        if (isOnStage)
            Speak();
        else if (HideCharacterAt(slot))
            _characterSwitchingTween = Tweens.Delay(
                IsFixed(slot) ? _settings.CharacterSwitchingTime : standing!._hideDuration, Enter, this);
        else
            Enter();

        void Enter()
        {
            SetupCharacter(speaker, slot);
            _characterFirstSpeechBubbleTween = Tweens.Delay(
                IsFixed(slot) ? _settings.DelayBeforeCharacterFirstSpecchbubble : speaker._showDuration, Speak, this);
        }

        void Speak()
        {
            speaker.Setup(phrase, specialParams);
            _shownMessage = Bubbles.Spawn<GenericNarrativeMessage>()!;
            _shownMessage.Show(speaker, phrase);
            SetupSpecialFX(speaker, effectTemplate);
        }
    }

    /// <summary>Shows the speaker and the bubble of the current phrase at once.</summary>
    public void FastForwardCurrentMessage()
    {
        // The order matters: finishing the switch runs Enter, which creates the bubble delay that
        // the next line finishes to run Speak.
        _characterSwitchingTween?.Finish();
        _characterFirstSpeechBubbleTween?.Finish();
        _charactersHolder.SceneObject.GetAllInChildren<NarrativeCharacterWidget>().ForEach(static widget => widget.InstantShow());
        _shownMessage?.FastForward();
    }

    /// <summary>Returns false if the slot was empty.</summary>
    public bool HideCharacterAt(int position)
    {
        // The slot is free at once, even while the character is still leaving.
        _shownCharacters.Remove(position, out NarrativeCharacterWidget? character);
        character?.Hide();
        return character is not null;
    }

    /// <summary>Takes the bubble and all characters away, and ends when they have left.</summary>
    public async Task TriggerOutroAsync(CancellationToken cancel)
    {
        // Measured before the characters are hidden, since hiding empties the map. With nobody on
        // stage it is 0.
        float seconds = _shownCharacters.Values.Select(static character => character._hideDuration).DefaultIfEmpty().Max();
        HidePrevious();
        foreach (int position in _shownCharacters.Keys.ToArray())
            HideCharacterAt(position);
        await Frames.Delay(seconds, cancel);
    }

    public void Reset()
    {
        // Comes first so that a delayed Enter or Speak cannot bring a speaker or bubble back after
        // the cleanup.
        this.StopTweens();
        HidePrevious();
        _messagesHolder.SceneObject.GetAllInChildren<GenericNarrativeMessage>().ForEach(static bubble => bubble.Reset());
        Bubbles.ForceReleaseAll();
        _charactersHolder.SceneObject.GetAllInChildren<NarrativeCharacterWidget>().ForEach(static widget => widget.Reset());
        _shownCharacters.Clear();
    }

    private bool IsFixed(int slot) => slot >= 0 && slot < _fixedPlaces.Length;

    private void HidePrevious()
    {
        // The bubble is kept in a local because the field is cleared below, and the callback may
        // run after that.
        if (_shownMessage is { } bubble)
            bubble.Hide(() => Bubbles.Release(bubble.SceneObject));

        _specialFX?.Destroy();
        (_shownMessage, _specialFX, _characterSwitchingTween, _characterFirstSpeechBubbleTween) = (null, null, null, null);
    }

    /// <summary>Puts a copy of the effect above the speaker's head.</summary>
    private void SetupSpecialFX(NarrativeCharacterWidget speaker, SceneObject? template)
    {
        if (template is null)
            return;

        _specialFX = Templates.Copy(template, speaker.Transform, active: true);
        // The effect is a child of the speaker, whose scale multiplies its position. The division
        // cancels this: a height of 300 at scale 1.5 gives 200, which appears as 300.
        _specialFX.Transform.LocalPosition = new Vector3(0, speaker.GetCharacterHeight() / speaker.Transform.LocalScale.Y, 0);
    }

    private void SetupCharacter(NarrativeCharacterWidget speaker, int slot)
    {
        // A speaker that moves from slot 1 to slot 3 must lose its entry for slot 1, or hiding
        // slot 1 later would hide it in its new place. The keys are copied because the loop
        // removes entries.
        foreach (int left in _shownCharacters.Keys.Where(other => _shownCharacters[other] == speaker).ToArray())
            _shownCharacters.Remove(left);

        _shownCharacters[slot] = speaker;
        speaker.Transform.SetParent(_charactersHolder, keepWorldPlace: false);
        bool isFixed = IsFixed(slot);
        speaker.Show(isFixed ? _fixedPlaces[slot] : speaker._shownPosition, isFixed ? _characterScales[slot] : 1);
    }
}
