namespace Tilewind.DevTools.Journeys;

/// <summary>Follows a <see cref="Journey"/> and takes over its pictures.</summary>
internal interface IJourneyWatcher
{
    /// <summary>Called after every few frames. It may run further frames, as a player who stops to read.</summary>
    void Watch(Journey journey);

    /// <summary>Called in place of what <see cref="Journey.KeepPicture"/> does by itself.</summary>
    void KeepPicture(Journey journey, string name);
}
