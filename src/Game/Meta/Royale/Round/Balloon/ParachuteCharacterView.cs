/*
 * Moves one passenger through its jump and back to its seat. Init records the seat, Setup returns
 * the passenger to it, and JumpOffScreen starts a jump after a delay. While _jumpInstanceData is
 * set, OnFrame integrates the fall, opens the parachute once and finally calls PutOffscreen. The
 * tweens of OpenParachute write into the same jump data that OnFrame reads. Init must come before
 * the first Setup, which would otherwise seat the passenger at the default position.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Player;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>One passenger: seated, waiting to jump, falling freely, under the parachute, or off the screen.</summary>
public sealed class ParachuteCharacterView : QzvComponent
{
    private const string IdleClip = "idle";
    private const string OpenClip = "parachute open skaled";
    private const string FlyClip = "parachute fly";

    [Authored]
    internal SkeletonView _skeletonGraphic = null!;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    [Authored]
    internal PrarachuteJumpType _parachuteJumpType;

    private Vector2 _initialAnchoredPosition;
    private int _initialSiblingIndex;
    private string? _usedAvatarUrl;
    private JumpSettings _jumpSettings = new();
    /// <summary>
    /// Null unless a jump is running; a jump that still waits for its delay has no data yet.
    /// </summary>
    private JumpInstanceData? _jumpInstanceData;
    private bool _parachuteOpened;
    private Tween? _delayTweener;

    public bool IsOffscreen { get; private set; }

    private UiRect OwnTransform => (UiRect)Transform;

    /// <summary>Takes the present place as the passenger's seat.</summary>
    public void Init()
    {
        _initialAnchoredPosition = OwnTransform.AnchoredPosition;
        _initialSiblingIndex = Transform.SiblingIndex;
    }

    /// <summary>Ends any jump and seats the passenger, who must be a child of the balloon again.</summary>
    public void Setup(JumpSettings jumpSettings)
    {
        _jumpSettings = jumpSettings;
        EndJump();
        OwnTransform.AnchoredPosition = _initialAnchoredPosition;
        Transform.LocalAngle = 0;
        Transform.SiblingIndex = _initialSiblingIndex;
        IsOffscreen = false;
    }

    /// <param name="avatarUrl">Null shows the default avatar.</param>
    public void SetupAvatar(string? avatarUrl)
    {
        avatarUrl ??= "";
        // The field is null until the first call, while the argument no longer can be, so the
        // first call gets past this check even without an avatar.
        if (avatarUrl == _usedAvatarUrl)
            return;

        _asyncAvatar.Setup(new AvatarInfo(avatarUrl, ""));
        _usedAvatarUrl = avatarUrl;
    }

    /// <summary>
    /// Also the normal end of a jump. The parent stays as it is, and further jumps are ignored
    /// until Setup clears IsOffscreen.
    /// </summary>
    public void PutOffscreen()
    {
        EndJump();
        OwnTransform.AnchoredPosition = _jumpSettings.OffscreenPosition;
        IsOffscreen = true;
    }

    /// <param name="jumpSettings">Gives the start of the jump. The rest follows the settings of <see cref="Setup"/>.</param>
    public void JumpOffScreen(float delay, JumpSettings jumpSettings, Action onJumpStart)
    {
        if (IsOffscreen)
            return;

        // A second request replaces one that is still waiting, so that the passenger does not
        // start twice.
        _delayTweener?.Stop();
        _delayTweener = Tweens.Delay(delay, Jump, this);

        void Jump()
        {
            _jumpInstanceData = new JumpInstanceData
            {
                CurrentVelX = jumpSettings.GetRandomXVelocity(_parachuteJumpType),
                CurrentVelY = jumpSettings.GetRandomYVelocity(),
                Acceleration = jumpSettings.Acceleration,
            };
            // Runs when the delay is over, so the caller can keep the passenger in the balloon
            // until then.
            onJumpStart();
        }
    }

    protected override void OnFrame()
    {
        if (_jumpInstanceData is not { } jump)
            return;

        float seconds = FrameTime.Delta * _jumpSettings.TimeMultiplier;
        jump.RunningJumpTime += seconds;
        // While the parachute opens, a tween writes the vertical speed, and adding the
        // acceleration as well would disturb it.
        if (!jump.ParachuteOpening)
            jump.CurrentVelY += seconds * jump.Acceleration;

        OwnTransform.AnchoredPosition += seconds * new Vector2(jump.CurrentVelX, jump.CurrentVelY);
        if (!_parachuteOpened && jump.RunningJumpTime > _jumpSettings.TimeUntilParachuteOpen)
            OpenParachute(jump);

        if (jump.RunningJumpTime > _jumpSettings.TotalJumpDuration)
            PutOffscreen();
    }

    /// <summary>
    /// Starts from the speeds reached in the fall, so the motion has no jolt. A start at 820 with
    /// an acceleration of -1000 has slowed to about 120 after 0.7 seconds, and is then eased to the
    /// parachute's speed. These durations are not scaled by TimeMultiplier.
    /// </summary>
    private void OpenParachute(JumpInstanceData jump)
    {
        _parachuteOpened = true;
        _skeletonGraphic.Play(OpenClip);
        _skeletonGraphic.Play(FlyClip, loops: true, track: 1);
        AudioProxy.PlaySound("RoyaleParachute");

        JumpSettings settings = _jumpSettings;
        float seconds = settings.ParachuteAccelerationChangeTime;
        float endVelX = settings.GetEndXVelocity(_parachuteJumpType);
        jump.ParachuteOpening = true;
        // Once this tween is done, OnFrame applies the acceleration again, now with the
        // parachute's value.
        Approach(jump.Acceleration, settings.ParachuteAcceleration, seconds, value => jump.Acceleration = value)
            .WhenDone(() => jump.ParachuteOpening = false);
        Approach(jump.CurrentVelY, settings.ParachuteVelocityY, seconds, value => jump.CurrentVelY = value);
        Approach(jump.CurrentVelX, endVelX, settings.ParachuteVelXChangeTime, value => jump.CurrentVelX = value);
    }

    private Tween Approach(float from, float to, float seconds, Action<float> write) =>
        Tweens.Value(from, to, seconds, write, this).WithEase(Ease.OutQuad);

    private void EndJump()
    {
        // Also stops a waiting delay, which this component owns, so that no jump can start after a
        // reset.
        this.StopTweens();
        _jumpInstanceData = null;
        CloseParachute();
    }

    private void CloseParachute()
    {
        _parachuteOpened = false;
        // Opening uses two tracks, so both must be cleared before the idle clip plays alone.
        _skeletonGraphic.ClearClips();
        _skeletonGraphic.Play(IdleClip, loops: true);
        _skeletonGraphic.Advance(0);
    }
}
