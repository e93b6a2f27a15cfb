/*
 * Carries team event scores from the stored records of an older file into the records of the open
 * database. The LocalDatabase constructor calls Run after building its entries and before
 * rewriting the file, so both sides are in stored order and can be paired by index. An event whose
 * score is missing or of a wrong kind is logged and skipped, and the others still get theirs.
 */
using Tilewind.App.Logging;
using Tilewind.Backend.Records.Teams;
using Tilewind.Formats.Messages.Database;

namespace Tilewind.Player.Database;

/// <summary>
/// Gives the team events of files from before <see cref="TeamScoreChangeSchemeVersion"/> a score, 0 if they had none.
/// </summary>
internal static class EventScoreMigration
{
    private const int TeamScoreChangeSchemeVersion = 4;
    private const string ScoreField = nameof(BCTeamEventData.TeamScore);

    public static void Run(StoredDatabase oldFile, LocalDatabase database)
    {
        if (oldFile.SchemaVersion >= TeamScoreChangeSchemeVersion)
            return;

        List<StoredRecord> oldEvents =
            oldFile.Records?.FindAll(static record => record.TypeName == nameof(BCTeamEventData)) ?? [];
        List<BCTeamEventData> newEvents = [.. database.All<BCTeamEventData>()];
        // With different counts an index could pair two different events, so nothing is changed.
        if (oldEvents.Count != newEvents.Count)
            return;

        for (int index = 0; index < newEvents.Count; index++)
        {
            // Reads the raw field, because a decoded record no longer shows whether the score was
            // missing, of another kind or just 0.
            StoredValue? score =
                RecordCodec.Parse(oldEvents[index].Content!).Items?.Find(static field => field.Name == ScoreField);
            if (score is null)
                LogError("Property {0} not found in the old schema. Index: {1}", index);
            else if (score.Kind is not (StoredValueKind.Integer or StoredValueKind.Absent))
                LogError("Property {0} has an invalid type in the old schema. Index: {1}", index);
            else
                database.Update(newEvents[index], teamEvent => teamEvent.TeamScore = (int)score.Integer);
        }
    }

    private static void LogError(string format, int index) => QzvDebug.LogErrorFormat(LogCat.General, format, ScoreField, index);
}
