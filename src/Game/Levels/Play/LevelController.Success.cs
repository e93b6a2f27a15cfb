/*
 * Shows the success modal in place of a won board. OnSuccess asks GetSuccessController for the
 * modal, puts the board out of sight and passes the modal two callbacks: one shows a view beside
 * this controller, the other moves it to the popup root. When no modal can be created, the
 * fallback screen is shown instead.
 */
using System.Numerics;
using Tilewind.Levels.Success;
using Tilewind.Match3.Model;
using Tilewind.Meta.Locks;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Play;

public partial class LevelController
{
    private const string LeaderboardLockUid = "level_leaderboard";

    /// <summary>The modal takes the place of the board, in front of the background of the level.</summary>
    protected virtual void OnSuccess()
    {
        if (GetSuccessController() is not { } success)
        {
            ShowFallbackScreen();
            return;
        }

        Transform popupRoot = _popupManager.GetRootTransform();
        Transform screenRoot = Transform.Parent!;
        ILevel level = _levelHolder.level!;
        BackgroundImageController.MoveUpInHierarchy();

        // A player who skips the end must not hear the rest of it behind the modal.
        Services.SimulationPlayer.Hide();
        // The modal's view goes under the parent of this object, not under the object itself, so
        // it stays visible when the board is switched off.
        SceneObject.SetActive(false);
        success.Setup(
            GameEventM3ManagerCollection,
            RaceEventMatch3Manager!,
            _resourceProvider,
            _currencyIconsLoader,
            level,
            GoalsSystem!.AccumulativeNonLimitedScore,
            _stageOnStart,
            CanSendChallenge,
            _carrotsManager.GetCarrotsDataForLevel(level.LevelUid),
            _levelSuccessAdManager.GetLevelSuccessAdData(),
            view => ShowOnScreen(view, screenRoot),
            view => view.OrNull()?.Transform.SetParent(popupRoot, keepWorldPlace: false));
        success.ShowModal();
    }

    private void ShowOnScreen(SceneObject? view, Transform screenRoot)
    {
        // The scaler changes even if the view is gone, because the check comes after it.
        _canvasScaler.Reference = _popupManager.GetCanvasScalerResolution();
        if (!view.IsAlive())
            return;

        view.Transform.LocalRotation = Quaternion.Identity;
        view.Transform.LocalScale = Vector3.One;
        view.Transform.SetParent(screenRoot, keepWorldPlace: false);
    }

    private LevelSuccessController? GetSuccessController()
    {
        // The leaderboard modal needs a lock that is both known and open. An unknown lock gives
        // LevelSuccessNoLB, whatever isLocked says.
        bool isLocked = _lockManager.IsLocked(LeaderboardLockUid, LockItemType.Other, out bool isKnown);
        ModalsType modal = isKnown && !isLocked ? ModalsType.LevelSuccess : ModalsType.LevelSuccessNoLB;
        return ModalsBuilder.CreateModalView<LevelSuccessController>(modal);
    }
}
