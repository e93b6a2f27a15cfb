using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Quests;

/// <summary>The objectives that the player has begun.</summary>
public interface IObjectivesProgress
{
    List<PBObjectiveProgress> GetAllObjectives();

    bool HasObjectiveStarted(string parentUid, string uid);
}
