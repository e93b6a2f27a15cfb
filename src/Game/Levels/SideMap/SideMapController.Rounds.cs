using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Levels.Starting;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

// The way into the next round.
public sealed partial class SideMapController
{
    /// <summary>Offers the level of the current round, or lives when there are none; false when neither can be.</summary>
    public bool TryToOpenStartRoundModal(bool playHaptic)
    {
        if (CurrentEvent is not { } gameEvent)
            return false;

        string? levelUid = gameEvent.CurrentLevel;
        if (string.IsNullOrEmpty(levelUid))
        {
            QzvDebug.LogError(LogCat.General, "Trying to open empty level");
            return false;
        }

        ScreenType screen = ScreensManager.IsTransitionInProgress
            ? ScreensManager.GetTransitionTargetScreenType()
            : ScreensManager.GetCurrentScreenType();
        if (screen != ScreenType.SideMapScreen)
            return false;

        if (_livesManager.CanPlayLevel)
            return TryToOfferLevel(levelUid, playHaptic);

        NoMoreLivesController offer = ModalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
        offer.Setup(levelUid, gameEvent.CurrentLevelState, () => TryToOpenStartRoundModal(playHaptic: true), onHide: null);
        offer.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic: true);
        return true;
    }

    private bool TryToOfferLevel(string levelUid, bool playHaptic)
    {
        IDictionary<string, ProgressionLevelConfig> levels = _config.Get<ProgressionLevelConfig>()!;
        if (!levels.ContainsKey(levelUid))
        {
            QzvDebug.LogError(LogCat.Match3, $"Level config for level '{levelUid}' not found. Configs count = {levels.Count}");
            return false;
        }

        SideMapStartLevelController modal = ModalsBuilder.CreateModalView<SideMapStartLevelController>(ModalsType.RoundStart)!;
        modal.SetupAsStartLevel(levelUid);
        modal.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic);
        return true;
    }
}
