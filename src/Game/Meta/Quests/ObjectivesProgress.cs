/*
 * Reads and changes the map it is given without copying it, so each change lands directly in the
 * saved data. Records are handed out as live objects, and callers may alter them. The static
 * SetObjectiveStatus holds the rules for a state change; the instance method finds or creates the
 * record and then applies them.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Quests;

/// <summary>Wraps the saved map of objectives, whose key is the parent uid followed by the objective's uid.</summary>
public sealed class ObjectivesProgress(Dictionary<string, PBObjectiveProgress?> objectives) : IObjectivesProgress
{
    private readonly Dictionary<string, PBObjectiveProgress?> _objectives = objectives;

    /// <summary>Changes a record's state. Its clock starts when it leaves <see cref="ObjectiveState.Inactive"/>.</summary>
    public static void SetObjectiveStatus(PBObjectiveProgress progress, ObjectiveState state, double currentTime)
    {
        // Setting the same state again is no change: the start time and the visited mark stay as
        // they are.
        if (progress.State == (int)state)
            return;

        if (progress.State == (int)ObjectiveState.Inactive)
            progress.CreatedAt = currentTime;
        // A new state counts as not yet seen by the player.
        progress.StateVisited = false;
        progress.State = (int)state;
    }

    /// <summary>
    /// Skips null entries. As the list is a copy, callers may add or remove records while looping
    /// over it.
    /// </summary>
    public List<PBObjectiveProgress> GetAllObjectives() => [.. _objectives.Values.OfType<PBObjectiveProgress>()];

    /// <summary>
    /// Tests the key alone, so an entry with a null record counts as started although
    /// GetObjectiveProgress returns null for it.
    /// </summary>
    public bool HasObjectiveStarted(string parentUid, string uid) => _objectives.ContainsKey(parentUid + uid);

    public PBObjectiveProgress? GetObjectiveProgress(string parentUid, string uid)
    {
        PBObjectiveProgress? progress = _objectives.GetValueOrDefault(parentUid + uid);
        if (progress is null)
            QzvDebug.LogError(LogCat.General, "Couldn't find objective: " + uid);
        return progress;
    }

    /// <summary>
    /// Writes through the indexer, so an existing record under the same key would be replaced and
    /// its progress lost.
    /// </summary>
    public PBObjectiveProgress StartObjective(
        string parentUid, string uid, ObjectiveState state, int duration, float initialAccumulator, double createdAt) =>
        _objectives[parentUid + uid] = new PBObjectiveProgress
        {
            Uid = uid,
            ParentUid = parentUid,
            State = (int)state,
            Duration = duration,
            Accumulator = initialAccumulator,
            CreatedAt = createdAt,
        };

    public void RemoveObjective(string parentUid, string uid) => _objectives.Remove(parentUid + uid);

    /// <summary>
    /// A record created here is in progress with no duration and a start time of 0, so it has no
    /// running time limit.
    /// </summary>
    public void SetObjectiveStatus(string parentUid, string uid, ObjectiveState state, double currentTime) => SetObjectiveStatus(
        GetObjectiveProgress(parentUid, uid) ?? StartObjective(parentUid, uid, ObjectiveState.InProgress, 0, 0, 0),
        state,
        currentTime);
}
