/*
 * Shows the state of a round as a balloon scene and animates the change from the last shown state
 * to the current one. Init comes first, then ResetState and Setup for each showing.
 * SetupToCurrentStatus shows the present state, while PrepareStatusChange shows the old one, from
 * which AnimateStatusChange continues. The number of players left is turned into a number of
 * passengers gone, and these are taken from the front of _parachuteCharactersSorted, so that still
 * and animated states agree on who is missing.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Royale.Looks;
using Tilewind.Meta.Royale.Round.Steps;
using Tilewind.Player;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Themes;

namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>
/// The balloon with its passengers, each of whom stands for several players. After a win it climbs and some of them jump; after
/// a loss the player jumps and it flies away.
/// </summary>
/// <remarks>The balloon and the background come from the event's pack; if that lacks them, the rest shows alone.</remarks>
public sealed class RoyaleEventBalloonPanel : QzvComponent
{
    [Authored]
    internal StepRectanglesPanel _stepsRectanglePanel = null!;

    /// <summary>Carries the balloon when it flies away.</summary>
    [Authored]
    internal UiRect _centralObjectTransform = null!;

    [Authored]
    internal Transform _centralObjectHolder = null!;

    /// <summary>The other players, in the order in which they are drawn.</summary>
    [Authored]
    internal ParachuteCharacterView[] _parachuteCharacters = [];

    [Authored]
    internal ParachuteCharacterView _ownParachuteCharacter = null!;

    [Authored]
    internal TransformFollower _avatarsHolderTransformFollower = null!;

    [Authored]
    internal TransformRotationFollower _avatarsHolderTransformRotationFollower = null!;

    [Authored]
    internal Transform _charactersDefaultParent = null!;

    [Authored]
    internal Transform _charactersInJumpParent = null!;

    [Authored]
    internal float _hiddenBalloonPositionY;

    /// <summary>In seconds, like the other durations and delays.</summary>
    [Authored]
    internal float _balloonLoseMotionDuration = 3;

    [Authored]
    internal float _balloonWinMotionDuration = 2;

    [Authored]
    internal Curve _balloonFlyingOutAnimationCurve = Curve.Smooth;

    [Authored]
    internal JumpSettings _ownJumpSettings = new();

    [Authored]
    internal JumpSettings _jumpSettings = new();

    [Authored]
    internal float _delayBeforeBalloonStartsOnWin = 0.5f;

    [Authored]
    internal float _delayBeforeBalloonStartsOnLoss = 0.5f;

    [Authored]
    internal float _delayBeforePlayersJumpStarts = 1;

    /// <summary>The seconds between two jumps of one wave.</summary>
    [Authored]
    internal float _otherPlayersJumpDelay = 0.01f;

    private IAccountManager _accountManager = null!;
    private BrainCloudAvatarsManager _brainCloudAvatarsManager = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private RoyaleEventMainModalViewModel _viewModel = null!;
    private Vector2 _initialBalloonPosition;
    /// <summary>
    /// The event whose balloon and background are in place; they are rebuilt when another event is
    /// set up.
    /// </summary>
    private string? _lastSetGameEventUid;
    private SceneObject? _royaleEventCentralObject;
    private SceneObject? _backgroundObject;
    /// <summary>
    /// Empty if the event has no background, so the loops over the layers then do nothing.
    /// </summary>
    private IReadOnlyList<RoyaleBalloonMovableObject> _layers = [];

    /// <summary>The passengers in the order in which they jump, the farthest from the player first.</summary>
    private ParachuteCharacterView[] _parachuteCharactersSorted = [];

    /// <summary>
    /// Must run while the balloon is at rest and everybody is seated, because these places become
    /// the ones that ResetState restores.
    /// </summary>
    public void Init(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _brainCloudAvatarsManager = context.Resolve<BrainCloudAvatarsManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _initialBalloonPosition = _centralObjectTransform.AnchoredPosition;
        foreach (ParachuteCharacterView character in _parachuteCharacters.Append(_ownParachuteCharacter))
            character.Init();

        Vector3 own = _ownParachuteCharacter.Transform.LocalPosition;
        // The sort is stable, so passengers at equal distances keep their drawing order. The
        // squared distance gives the same order as the distance without a square root.
        _parachuteCharactersSorted =
            [.. _parachuteCharacters.OrderByDescending(other => Vector3.DistanceSquared(other.Transform.LocalPosition, own))];
        _stepsRectanglePanel.Init();
    }

    /// <summary>Expects the panel to be reset.</summary>
    public void Setup(RoyaleEventMainModalViewModel viewModel)
    {
        _viewModel = viewModel;
        // Not awaited: the panel can show before the avatars arrive, and they are filled in later.
        SetupAvatarsAsync().Forget();
        _ownParachuteCharacter.SetupAvatar(_accountManager.Profile.Avatar);
        if (_lastSetGameEventUid == viewModel.EventUid)
            return;

        CreateBackground(viewModel.EventUid);
        CreateBalloon(viewModel.EventUid);
        // Set last, so that if the creation throws, the next Setup tries again.
        _lastSetGameEventUid = viewModel.EventUid;
    }

    /// <summary>
    /// Expects a reset panel, since ShowState removes passengers but does not bring any back.
    /// </summary>
    public void SetupToCurrentStatus() => ShowState(_viewModel.CurrentStep, _viewModel.CurrentPlayersLeftInRound);

    /// <summary>
    /// Call this before AnimateStatusChange, which moves on from the last shown state and does not
    /// set it up itself.
    /// </summary>
    public void PrepareStatusChange() => ShowState(_viewModel.LastShownStep, _viewModel.LastShownPlayersLeftInRound);

    public void AnimateStatusChange()
    {
        // Stops the delays and the balloon's flight, which this panel owns. Passengers and layers
        // own or hold their tweens themselves.
        this.StopTweens();
        if (_viewModel.ChangeType.AnimateUp())
            AnimateWin();
        else
            AnimateLoss();
    }

    /// <summary>Ends all motion, and seats everybody in the balloon at step 0.</summary>
    public void ResetState()
    {
        this.StopTweens();
        _centralObjectTransform.AnchoredPosition = _initialBalloonPosition;
        _stepsRectanglePanel.ResetToDefault();
        foreach (RoyaleBalloonMovableObject layer in _layers)
            layer.ResetState();

        // The order matters: sibling indices are restored from the lowest up, with the player
        // last, so each passenger is inserted behind those already in place. The parent must be
        // set before Setup, which applies the index within it.
        foreach (ParachuteCharacterView character in _parachuteCharacters.Append(_ownParachuteCharacter))
        {
            character.Transform.SetParent(_charactersDefaultParent);
            character.Setup(_jumpSettings);
        }
    }

    /// <summary>Returns how many of the passengers have left. Halves round to the even number.</summary>
    internal static int CountGone(int playersLeft, int totalPlayers, int passengers) =>
        (int)Math.Round((double)((1 - (playersLeft / (float)totalPlayers)) * passengers));

    /// <summary>
    /// With 100 players and 19 passengers, 60 players left give 0.4 * 19 = 7.6, so 8 are gone; 50
    /// left give 9.5, which rounds to 10.
    /// </summary>
    private int CountGone(int playersLeft) => CountGone(playersLeft, _viewModel.TotalPlayers, _parachuteCharacters.Length);

    /// <summary>Returns the passengers from the first one to leave up to, but not including, the last.</summary>
    private IEnumerable<ParachuteCharacterView> Leavers(int first, int end)
    {
        // This is logged but does not stop the work, as Take ends at the last passenger.
        if (end > _parachuteCharacters.Length)
            QzvDebug.LogError(LogCat.General, $"numberOfPlayersToHide {end} is > than {_parachuteCharacters.Length}");

        return _parachuteCharactersSorted.Take(end).Skip(first);
    }

    private void ShowState(int step, int playersLeft)
    {
        _stepsRectanglePanel.SetStepSelected(step);
        foreach (RoyaleBalloonMovableObject layer in _layers)
            layer.SetToStep(step);

        // The leavers get the same parent as after a real jump, so the offscreen position is
        // measured from the same origin in both cases.
        foreach (ParachuteCharacterView character in Leavers(0, CountGone(playersLeft)))
        {
            character.Transform.SetParent(_charactersInJumpParent);
            character.PutOffscreen();
        }
    }

    /// <summary>
    /// The player jumps at once, and the balloon leaves after its delay with the other passengers
    /// still aboard.
    /// </summary>
    private void AnimateLoss()
    {
        _stepsRectanglePanel.MakeStepsFade(_viewModel.LastShownStep);
        Jump(_ownParachuteCharacter, delay: 0, _ownJumpSettings);
        AudioProxy.PlaySound("RoyaleFall");
        _centralObjectTransform
            .AnchoredMoveTo(_initialBalloonPosition with { Y = _hiddenBalloonPositionY }, _balloonLoseMotionDuration)
            .WithEase(_balloonFlyingOutAnimationCurve)
            .After(_delayBeforeBalloonStartsOnLoss)
            .OwnedBy(this);
    }

    /// <summary>
    /// With the default delays the climb starts after 0.5 seconds and the jumps after 1, while the
    /// climb is still running.
    /// </summary>
    private void AnimateWin()
    {
        _stepsRectanglePanel.TweenStepDeselected(_viewModel.LastShownStep);
        _stepsRectanglePanel.TweenStepSelected(_viewModel.CurrentStep);
        Tweens.Delay(_delayBeforeBalloonStartsOnWin, Climb, this);
        Tweens.Delay(_delayBeforePlayersJumpStarts, StartJumpWave, this);
    }

    /// <summary>
    /// The balloon itself keeps its place; moving the background layers makes it seem to climb.
    /// </summary>
    private void Climb()
    {
        AudioProxy.PlaySound("RoyaleClimb");
        foreach (RoyaleBalloonMovableObject layer in _layers)
            layer.MoveToStep(_viewModel.CurrentStep, _balloonWinMotionDuration);
    }

    /// <summary>At least one passenger jumps, however few players have dropped out.</summary>
    private void StartJumpWave()
    {
        // With 100 players and 19 passengers, a drop from 60 to 30 players gives first 8 and end
        // 13, so the five at indices 8 to 12 jump. A drop from 100 to 99 rounds to 0 both times,
        // and first + 1 then lets one jump.
        int first = CountGone(_viewModel.LastShownPlayersLeftInRound);
        int end = Math.Max(CountGone(_viewModel.CurrentPlayersLeftInRound), first + 1);
        foreach ((int index, ParachuteCharacterView character) in Leavers(first, end).Index())
            Jump(character, _otherPlayersJumpDelay * index, _jumpSettings);
    }

    /// <summary>
    /// The parent changes when the delay is over, so a waiting passenger still moves with the
    /// balloon and a jumping one no longer does.
    /// </summary>
    private void Jump(ParachuteCharacterView character, float delay, JumpSettings settings) =>
        character.JumpOffScreen(delay, settings, () => character.Transform.SetParent(_charactersInJumpParent));

    private async Task SetupAvatarsAsync()
    {
        List<string?> avatars = await _brainCloudAvatarsManager.GetNumberOfAvatars(_parachuteCharacters.Length);
        // The panel may have been destroyed during the wait.
        if (!this.IsAlive())
            return;

        // A wrong count is logged and tolerated: Zip stops at the shorter list, and passengers
        // left over keep the avatar they had.
        if (avatars.Count != _parachuteCharacters.Length)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Avatars count number: {avatars.Count} while prarachute characters count: {_parachuteCharacters.Length}");
        }

        // The page of a won round shows the first of these players as the winners, so they must leave last.
        foreach ((ParachuteCharacterView character, string? avatar) in _parachuteCharactersSorted.Reverse().Zip(avatars))
            character.SetupAvatar(avatar);
    }

    /// <summary>
    /// Replaces the background of the previous event. A missing config, theme or object leaves no
    /// background and no layers.
    /// </summary>
    private void CreateBackground(string eventUid)
    {
        _backgroundObject.OrNull()?.Destroy();
        SceneObject? template = _resourceManager
            .GetGenericAsset<RoyaleEventVisualConfig>(eventUid, RoyaleEventVisualConfig.AssetName)
            ?.Theme?.GetThemedObject<SceneObject>(ThemePlacementId.RoyaleEvent_Main_BG, "");
        _backgroundObject = template is null ? null : Templates.Copy(template, Transform, active: true);
        // Puts the copy behind the panel's other children, which it would otherwise cover.
        _backgroundObject?.Transform.MoveToBack();
        _layers = _backgroundObject?.Get<RoyaleEventBackgroundObject>()?.GetBalloonMovableObjects() ?? [];
    }

    private void CreateBalloon(string eventUid)
    {
        _royaleEventCentralObject.OrNull()?.Destroy();
        SceneObject? template = _resourceManager.GetGenericAsset<SceneObject>(eventUid, GameEventResKeys.MainObject);
        _royaleEventCentralObject = template is null ? null : Templates.Copy(template, _centralObjectHolder, active: true);
        Transform? target = _royaleEventCentralObject?.Get<RoyaleEventCentralObjectView>()?.TransformToFollow;
        // The followers are set even if the target is null, so that they do not keep the one from
        // the previous event's balloon.
        _avatarsHolderTransformFollower.FollowThis(target, updatePosition: true);
        _avatarsHolderTransformRotationFollower.FollowThis(target);
    }
}
