using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Success;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Playback;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.Locks;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Shows the success modal in place of the board, in front of the level's background.</summary>
internal sealed class SuccessModalOpener
{
    private const string LeaderboardLockUid = "level_leaderboard";
    private const double DissolveSeconds = 0.2;

    private readonly IContext _context;
    private readonly UiScaler _canvasScaler;
    private readonly Vector2 _referenceResolutionOnOpen;
    private readonly IModalsBuilder _modalsBuilder;
    private readonly PopupManager _popupManager;
    private readonly CarrotsManager _carrotsManager = new();
    private readonly LevelSuccessAdManager _levelSuccessAdManager;

    /// <param name="context">The services of the level.</param>
    /// <param name="canvasScaler">The scaler of the level screen, which takes on the scale of modals while the modal is there.</param>
    public SuccessModalOpener(IContext context, UiScaler canvasScaler)
    {
        _context = context;
        _canvasScaler = canvasScaler;
        _referenceResolutionOnOpen = canvasScaler.Reference;
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _popupManager = context.Resolve<PopupManager>();
        _carrotsManager.Init(context);
        _levelSuccessAdManager = new LevelSuccessAdManager(context);
    }

    /// <summary>Creates the modal before it is shown. Returns null if there is none.</summary>
    public LevelSuccessController? Prepare()
    {
        bool isLocked = _context.Resolve<ILockManager>().IsLocked(LeaderboardLockUid, LockItemType.Other, out bool isKnown);
        ModalsType modal = isKnown && !isLocked ? ModalsType.LevelSuccess : ModalsType.LevelSuccessNoLB;
        return _modalsBuilder.CreateModalView<LevelSuccessController>(modal);
    }

    /// <summary>Hides the board and shows the modal. Returns false if there is none.</summary>
    public bool TryShow(SceneObject board, ILevel level, LevelCompanions companions)
    {
        if (Prepare() is not { } success)
            return false;

        Transform popupRoot = _popupManager.GetRootTransform();
        Transform screenRoot = board.Transform.Parent!;
        _context.Resolve<BackgroundImageController>().MoveUpInHierarchy();

        // A player who skips the end must not hear the rest of it behind the modal.
        _context.Resolve<Match3SimulationPlayer>().Hide();
        board.SetActive(false);
        GameScreen.Dissolve(DissolveSeconds);
        success.Setup(
            level,
            companions.GameEventM3ManagerCollection,
            companions.ChallengeTriviaManager.IsChallengeEarned,
            _carrotsManager.GetCarrotsDataForLevel(level.LevelUid),
            _levelSuccessAdManager.GetLevelSuccessAdData(),
            view => ShowOnScreen(view, screenRoot),
            view => view.OrNull()?.Transform.SetParent(popupRoot, keepWorldPlace: false));
        success.ShowModal();
        return true;
    }

    /// <summary>Gives the level screen its own scale back.</summary>
    public void RestoreScale() => _canvasScaler.Reference = _referenceResolutionOnOpen;

    private void ShowOnScreen(SceneObject? view, Transform screenRoot)
    {
        _canvasScaler.Reference = _popupManager.GetCanvasScalerResolution();
        if (!view.IsAlive())
            return;

        view.Transform.LocalRotation = Quaternion.Identity;
        view.Transform.LocalScale = Vector3.One;
        view.Transform.SetParent(screenRoot, keepWorldPlace: false);
    }
}
