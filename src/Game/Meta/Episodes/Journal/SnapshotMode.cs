namespace Tilewind.Meta.Episodes.Journal;

public enum SnapshotMode
{
    /// <summary>The postcard with its title and texts.</summary>
    Default = 0,

    /// <summary>The picture with a button that asks for a replay.</summary>
    Snapshot = 1,
}
