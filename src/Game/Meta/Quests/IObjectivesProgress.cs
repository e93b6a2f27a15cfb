using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Quests;

/// <summary>The saved record of every started objective. A parent uid is the uid of the objective's quest.</summary>
public interface IObjectivesProgress
{
    /// <summary>Returns a new list of all records.</summary>
    List<PBObjectiveProgress> GetAllObjectives();

    bool HasObjectiveStarted(string parentUid, string uid);

    /// <summary>Returns the record. A missing one is logged and gives null.</summary>
    PBObjectiveProgress? GetObjectiveProgress(string parentUid, string uid);

    /// <summary>Adds a record. The objective must not have one yet.</summary>
    PBObjectiveProgress StartObjective(
        string parentUid, string uid, ObjectiveState state, int duration, float initialAccumulator, double createdAt);

    void RemoveObjective(string parentUid, string uid);

    /// <summary>Changes the state. A missing record is logged and created first.</summary>
    void SetObjectiveStatus(string parentUid, string uid, ObjectiveState state, double currentTime);
}
