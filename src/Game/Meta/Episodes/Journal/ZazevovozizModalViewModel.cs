namespace Tilewind.Meta.Episodes.Journal;

/// <summary>What the travel journal shows.</summary>
/// <param name="AllScenes">In the order of the journey.</param>
public sealed record ZazevovozizModalViewModel(IReadOnlyList<ZazevovozizSceneItemModel> AllScenes)
{
    /// <summary>Null when every opened scene is complete.</summary>
    public ZazevovozizSceneItemModel? CurrentScene =>
        AllScenes.FirstOrDefault(static scene => scene.ZazevovozizItemState == ZazevovozizItemState.InProgress);
}
