namespace Tilewind.Meta.GameEvents;

public partial interface IGameEventResourceManager
{
    /// <summary>Something that came with the event, by its name; null when there is none.</summary>
    T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class;
}
