using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Quests;

/// <summary>Keeps them in the saved game, by the uid of the quest followed directly by that of the objective.</summary>
public sealed class ObjectivesProgress(Dictionary<string, PBObjectiveProgress?> objectives) : IObjectivesProgress
{
    private readonly Dictionary<string, PBObjectiveProgress?> _objectives = objectives;

    public List<PBObjectiveProgress> GetAllObjectives() => [.. _objectives.Values.OfType<PBObjectiveProgress>()];

    public bool HasObjectiveStarted(string parentUid, string uid) => _objectives.ContainsKey(parentUid + uid);
}
