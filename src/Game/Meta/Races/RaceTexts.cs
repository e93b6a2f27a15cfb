/*
 * Chooses text ids from the race's stage, status, place, type or an earlier rank, and resolves
 * them through one helper that turns a missing id into an empty string. Nothing is cached, so each
 * read follows the race's state at that moment. A race without a current stage therefore gives an
 * empty stage name and intro text instead of failing.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Races;

/// <summary>Provides the texts of a race for its current stage.</summary>
public sealed class RaceTexts(RaceEvent race, ILocalizationManager localization)
{
    public string EventNameText => Localize(race.RaceEventConfig.NameTextId);

    public string StageNameText => Localize(race.GetCurrentRaceStage()?.NameTextId);

    public string CurrentIntroText => Localize(race.GetCurrentRaceStage()?.IntroTextId);

    /// <summary>The line above the standings: the task while the race runs, and then the result.</summary>
    public string CurrentMainModalText
    {
        get
        {
            // With an unknown status neither the task nor the result can be chosen, so this check
            // comes before the finished check and yields an empty line.
            if (race.Status == ResultRaceStatus.Unknown)
            {
                QzvDebug.LogError(LogCat.General, "race status in not known, can't check main modal place");
                return "";
            }

            RaceStage? stage = race.GetCurrentRaceStage();
            if (!race.IsFinished)
                return Localize(stage?.MainModalTextId);

            // Places count from 1 but victory texts from 0, so a winner in place 1 asks for index
            // 0 and one in place 3 for index 2. Outside the prize places, a single loss text of
            // the stage serves every rank.
            return Localize(
                race.IsInPrizePlace(checkWon: true)
                    ? stage?.GetVictoryTextId(race.GetOwnPlace() - 1)
                    : stage?.LossMainModalTextId);
        }
    }

    /// <summary>Returns the text id that names the prize of a place; empty beyond the third.</summary>
    public static string GetRewardText(int placeIndex) => placeIndex switch
    {
        0 => "FIRST_PLACE_REWARD_TEXT",
        1 => "SECOND_PLACE_REWARD_TEXT",
        2 => "THIRD_PLACE_REWARD_TEXT",
        _ => "",
    };

    public string GetStartNotificationTitle() => Localize(race.RaceEventType switch
    {
        RaceEventType.Collect => "GE_DISCORUSH_START_NOTIFICATION_TITLE",
        RaceEventType.Streak => "GE_FOODCARNIVAL_START_NOTIFICATION_TITLE",
        _ => "GE_RACEEVENT_START_NOTIFICATION_TITLE",
    });

    public string GetStartNotificationMessage() => Localize(race.RaceEventType switch
    {
        RaceEventType.Collect => "GE_DISCORUSH_START_NOTIFICATION_MESSAGE",
        RaceEventType.Streak => "GE_FOODCARNIVAL_START_NOTIFICATION_MESSAGE",
        _ => "GE_RACEEVENT_START_NOTIFICATION_MESSAGE",
    });

    public string GetIntroText(int previousRank) =>
        previousRank == RaceEvent.NoRank ? CurrentIntroText : GetIntroTextForPreviouslyLost(previousRank);

    /// <summary>
    /// The rank becomes a suffix of the stage's loss text id: an id of LOSS with rank 4 looks up
    /// LOSS_4. Localization therefore needs one entry for each rank that can be passed here.
    /// </summary>
    public string GetIntroTextForPreviouslyLost(int rank) =>
        Localize($"{race.GetCurrentRaceStage()?.LossMainModalTextId}_{rank}");

    private string Localize(string? textId) => textId is null ? "" : localization.getLocalizedText(textId);
}
