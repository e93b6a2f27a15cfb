using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>The guide beside the globe. He makes way for a player's card, and throws the gift when a challenge is sent.</summary>
public sealed class GlobeGuide : QzvComponent
{
    private const string AppearClip = "Appear";
    private const string IdleClip = "Idle";
    private const string HideClip = "Hide";
    private const string ThrowClip = "Throw";
    private const string GiftThrowStartMark = "GiftThrowStart";
    private const string GiftThrowEndMark = "GiftThrowEnd";

    [Authored]
    internal SkeletonView _characterSkeleton = null!;

    [Authored]
    internal PopUpPart _characterSpeechBubble = null!;

    [Authored]
    internal Transform _giftRoot = null!;

    [Authored]
    internal Transform _giftStartPoint = null!;

    [Authored]
    internal SceneObject _giftFx = null!;

    /// <summary>The time between the two marks of the throw.</summary>
    [Authored]
    internal float _giftFlightSeconds = 0.7f;

    /// <summary>How far the gift rises above the straight line, as a share of its way.</summary>
    [Authored]
    internal float _giftArc = 0.45f;

    private Func<Vector2> _giftTarget = null!;
    private bool _characterForceShown;

    public bool IsShown { get; private set; }

    /// <param name="giftTarget">Returns the screen point to which the gift flies.</param>
    public void Init(Func<Vector2> giftTarget)
    {
        _giftTarget = giftTarget;
        _characterSkeleton.Marked += OnMarked;
    }

    /// <param name="force">Keeps him there, without his bubble, until he is hidden by force.</param>
    public void ShowCharacter(bool force)
    {
        _characterForceShown |= force;
        if (_characterForceShown)
            _characterSpeechBubble.HideAtOnce();
        else
            _characterSpeechBubble.Show();

        if (IsShown)
            return;

        IsShown = true;
        _characterSkeleton.SceneObject.SetActive(true);
        PlayAndIdle(AppearClip);
    }

    /// <param name="force">Hides him and the gift at once.</param>
    public void HideCharacter(bool force)
    {
        if (force)
        {
            this.StopTweens();
            (IsShown, _characterForceShown) = (false, false);
            _characterSpeechBubble.HideAtOnce();
            _characterSkeleton.SceneObject.SetActive(false);
            _giftRoot.SceneObject.SetActive(false);
        }
        else if (IsShown && !_characterForceShown)
        {
            IsShown = false;
            _characterSpeechBubble.Hide();
            _characterSkeleton.Play(HideClip);
        }
    }

    public void ThrowGift() => PlayAndIdle(ThrowClip);

    private void PlayAndIdle(string clip)
    {
        _characterSkeleton.Play(clip);
        _characterSkeleton.Queue(IdleClip, loops: true);
    }

    private void OnMarked(ClipRun run, ClipMark mark)
    {
        if (mark.Call == GiftThrowEndMark)
            _giftFx.SetActive(true);

        if (mark.Call != GiftThrowStartMark)
            return;

        _giftFx.SetActive(false);
        _giftRoot.SceneObject.SetActive(true);
        PlaceGift(0);
        Tweens.Value(0, 1, _giftFlightSeconds, PlaceGift, this).WithEase(Ease.Linear);
    }

    private void PlaceGift(float share)
    {
        const float fullTurn = 360;
        Vector3 start = _giftStartPoint.Position;
        var end = new Vector3(_giftTarget(), 0);
        float rise = 4 * share * (1 - share) * _giftArc * Vector3.Distance(start, end);
        _giftRoot.Position = Vector3.Lerp(start, end, share) + (Vector3.UnitY * rise);
        _giftRoot.LocalAngle = -fullTurn * share;
    }
}
