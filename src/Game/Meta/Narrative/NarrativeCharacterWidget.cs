using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.Narrative;

/// <summary>A speaker of dialogs, who slides in from the side of the screen or enters by clips of its own.</summary>
public sealed class NarrativeCharacterWidget : QzvComponent
{
    /// <summary>The height of a character that can't be measured.</summary>
    public const float DefaultHeight = 200;

    private const float SlideDistance = 700;

    [Authored]
    internal SkeletonView? _skeletonGraphic;

    [Authored]
    internal NarrativeCharacterAnimationType _animationType;

    /// <summary>For <see cref="NarrativeCharacterAnimationType.Animator"/>. Its clips "Show" and "Hide" last a second.</summary>
    [Authored]
    internal Animator? _animator;

    /// <summary>Where the character stands in a free slot.</summary>
    [Authored]
    internal Vector2 _shownPosition;

    [Authored]
    internal float _showDuration = 1;

    [Authored]
    internal float _hideDuration = 1;

    [Authored]
    internal SpeechBubbleColorPalette _speechBubbleColorPalette;

    /// <summary>The position of the character's feet, relative to the centre of the screen.</summary>
    public Vector2 Place { get; private set; }

    public SpeechBubbleType SpeechBubbleType =>
        Place.X > 0 ? SpeechBubbleType.RightHandGeneric : SpeechBubbleType.LeftHandGeneric;

    /// <summary>The point that the bubble rests on. Bubbles are nearly as wide as the screen, so they stay centred.</summary>
    public Vector2 MessagePosition => new(AnchorOverride?.HorizontalOffest ?? 0, Place.Y + GetCharacterHeight());

    private DialogCharacterAnchorOverride? AnchorOverride =>
        SceneObject.GetInChildren<DialogCharacterAnchorOverride>(includeInactive: true);

    /// <summary>The animator that moves the character; null if tweens do.</summary>
    private Animator? Mover => _animationType switch
    {
        NarrativeCharacterAnimationType.Tween => null,
        NarrativeCharacterAnimationType.Animator => _animator,
        _ => throw new ArgumentOutOfRangeException(nameof(_animationType)),
    };

    private Vector3 HiddenPosition => new(Place + new Vector2(Place.X > 0 ? SlideDistance : -SlideDistance, 0), 0);

    public float GetCharacterHeight() =>
        AnchorOverride?.Height ?? _skeletonGraphic?.Rect.SizeDelta.Y * Transform.LocalScale.Y ?? DefaultHeight;

    /// <summary>Plays the phrase's clip, in the skin of the league that the parameters name.</summary>
    public void Setup(Phrase phrase, IReadOnlyDictionary<string, object>? specialParams)
    {
        if (_skeletonGraphic is not { } figure || phrase.AnimationName is not { Length: > 0 } clip)
            return;

        if (figure.HasClip(clip))
            figure.Play(clip, loops: true);
        else
            QzvDebug.LogError(LogCat.Narrative, $"Couldn't fin animation {clip} for character {phrase.CharacterPrefab}");

        if (specialParams?.GetValueOrDefault(LeagueExtensions.LeagueKey) is League league && figure.HasSkin(league.ToSkinName()))
            figure.SetSkin(league.ToSkinName());
    }

    public void Show(Vector2 place, float scale)
    {
        Transform.StopTweens();
        Mover?.Rebind();
        Place = place;
        var shown = new Vector3(place, 0);
        (Transform.LocalPosition, Transform.LocalScale) = (Mover is null ? HiddenPosition : shown, new Vector3(scale));
        SceneObject.SetActive(true);
        if (Mover is { } animator)
            PlayClip(animator, "Show", _showDuration, OnShowAnimationFinished);
        else
            Transform.LocalMoveTo(shown, _showDuration).WithEase(Ease.OutBack);
    }

    public void Hide()
    {
        Transform.StopTweens();
        if (Mover is { } animator)
            PlayClip(animator, "Hide", _hideDuration, OnHideAnimationFinished);
        else
            Transform.LocalMoveTo(HiddenPosition, _hideDuration).WithEase(Ease.InQuad).WhenDone(OnHideAnimationFinished);
    }

    /// <summary>Jumps to the end of the entrance. A character that is leaving is gone at once.</summary>
    public void InstantShow() => Transform.StopTweens(finish: true);

    public void Reset()
    {
        Transform.StopTweens();
        Mover?.Rebind();
        SceneObject.SetActive(false);
    }

    /// <summary>The end is timed and not left to a mark in the clip, so that a missing clip can't hold the dialog.</summary>
    private void PlayClip(Animator animator, string state, float seconds, Action onFinished)
    {
        animator.Speed = 1 / seconds;
        animator.Play(state);
        Tweens.Delay(seconds, onFinished, Transform);
    }

    private void OnShowAnimationFinished()
    {
        Mover!.Speed = 1;
        Mover.Play("Idle");
    }

    private void OnHideAnimationFinished() => SceneObject.SetActive(false);
}
