using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Narrative;

/// <summary>A speaker of dialogs, who slides in from the side of the screen.</summary>
public sealed class NarrativeCharacterWidget : QzvComponent
{
    public const float SlideSeconds = 0.3f;
    private const float SlideDistance = 700;

    [Authored]
    internal SkeletonView _skeletonGraphic = null!;

    /// <summary>Where the character stands in a free slot.</summary>
    [Authored]
    internal Vector2 _shownPosition;

    [Authored]
    internal SpeechBubbleColorPalette _speechBubbleColorPalette;

    /// <summary>Where the character's feet are, from the middle of the screen.</summary>
    public Vector2 Place { get; private set; }

    public SpeechBubbleType SpeechBubbleType =>
        Place.X > 0 ? SpeechBubbleType.RightHandGeneric : SpeechBubbleType.LeftHandGeneric;

    public float Height => _skeletonGraphic.Rect.SizeDelta.Y * Transform.LocalScale.Y;

    private Vector3 HiddenPosition => new(Place + new Vector2(Place.X > 0 ? SlideDistance : -SlideDistance, 0), 0);

    /// <summary>Plays the phrase's clip, in the skin of the league that the parameters name.</summary>
    public void Act(Phrase phrase, IReadOnlyDictionary<string, object>? specialParams)
    {
        if (phrase.AnimationName is not { Length: > 0 } clip)
            return;

        if (_skeletonGraphic.HasClip(clip))
            _skeletonGraphic.Play(clip, loops: true);
        else
            QzvDebug.LogError(LogCat.Narrative, $"Couldn't fin animation {clip} for character {phrase.CharacterPrefab}");

        if (specialParams?.GetValueOrDefault("League") is League league && _skeletonGraphic.HasSkin(league.ToString()))
            _skeletonGraphic.SetSkin(league.ToString());
    }

    public void Show(Vector2 place, float scale)
    {
        Transform.StopTweens();
        Place = place;
        (Transform.LocalPosition, Transform.LocalScale) = (HiddenPosition, new Vector3(scale));
        SceneObject.SetActive(true);
        Transform.LocalMoveTo(new Vector3(place, 0), SlideSeconds).WithEase(Ease.OutBack);
    }

    public void Hide()
    {
        Transform.StopTweens();
        Transform.LocalMoveTo(HiddenPosition, SlideSeconds).WithEase(Ease.InQuad).WhenDone(Reset);
    }

    /// <summary>Jumps to the end of the slide that runs.</summary>
    public void FastForward() => Transform.StopTweens(finish: true);

    public void Reset()
    {
        Transform.StopTweens();
        SceneObject.SetActive(false);
    }
}
