/*
 * Flies a borrowed item along a bone-driven path to the reward image, then hides it and shows the
 * image with a particle effect. Setup must run before the modal is shown, because OnShow reads the
 * item and the sprite it stores. ShowLanded switches between the two states, flight and landed.
 * Nothing here returns the item to its former parent; that is left to the opener.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.App.Contexts;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;

public sealed class SweepstakesMilestoneRewardViewPresenter : ModalsViewPresenter, ISweepstakesMilestoneRewardViewPresenter
{
    [Authored]
    internal UiImage _rewardImage = null!;

    /// <summary>Holds the opener's item during its flight.</summary>
    [Authored]
    internal Transform _rewardHolder = null!;

    [Authored]
    internal BoneDrivenPathHolder _rewardPathHolder = null!;

    [Authored]
    internal float _rewardFlyDuration = 0.7f;

    /// <summary>The seconds of the flight before the item starts to grow.</summary>
    [Authored]
    internal float _rewardFlyDelay = 0.1f;

    [Authored]
    internal Curve _rewardScaleCurve = Curve.Lines((0, 1), (1, 3.2f));

    [Authored]
    internal UiButton _termsButton = null!;

    [Authored]
    internal ParticleEffect _iconChangeFx = null!;

    [Authored]
    internal LocalizedTextPro _rewardText = null!;

    /// <summary>Text ids, one for each milestone.</summary>
    [Authored]
    internal string[] _rewardTexts = [];

    private Transform _rewardItem = null!;

    public event Action? OnTermsPressed;

    public void Setup(Sprite? sprite, Transform rewardItem, int number)
    {
        // Numbers count from 1 and are clamped to the table: with three texts, 0 gives the first
        // and 5 the last. The table needs at least one entry, or Clamp throws.
        _rewardText.SetTextId(_rewardTexts[Math.Clamp(number, 1, _rewardTexts.Length) - 1]);
        _rewardImage.Sprite = sprite;
        _rewardItem = rewardItem;
    }

    protected override void OnContextInitialized(IContext context) => _termsButton.AddOnClick(() => OnTermsPressed?.Invoke());

    protected override void OnShow()
    {
        ShowLanded(false);
        _rewardItem.SetParent(_rewardHolder);
        _rewardPathHolder.SetPositions(_rewardItem.Position, _rewardImage.Transform.Position);
        FollowingTransform flight = _rewardPathHolder.GetFollowingTransformFromStartPosition();
        flight.Start(_rewardFlyDuration);
        // Ends tweens of an earlier showing, which would otherwise move and scale the item along
        // with the new ones.
        this.StopTweens();
        // The tween's own value is ignored; it only serves as a tick that copies the flight's
        // position to the item.
        Tweens.Value(0, 1, _rewardFlyDuration, _ => _rewardItem.Position = flight.Transform.Position, this)
            .WhenDone(() => ShowLanded(true));
        // Starts late but is shorter by the same time, so growth and flight end together: with the
        // defaults, 0.1 + 0.6 = 0.7 seconds.
        Tweens.Value(0, 1, _rewardFlyDuration - _rewardFlyDelay, Grow, this).After(_rewardFlyDelay);

        void Grow(float share) => _rewardItem.LocalScale = new Vector3(_rewardScaleCurve.At(share));
    }

    protected override void OnHide()
    {
        _iconChangeFx.Stop(clear: true);
        this.StopTweens();
    }

    private void ShowLanded(bool hasLanded)
    {
        CloseButton!.Interactable = hasLanded;
        // Without a sprite the image stays off even after landing.
        _rewardImage.Enabled = hasLanded && _rewardImage.Sprite is not null;
        _rewardHolder.SceneObject.SetActive(!hasLanded);
        _iconChangeFx.SceneObject.SetActive(hasLanded);
        if (hasLanded)
            _iconChangeFx.Play();
    }
}
