namespace Tilewind.Meta.Collection.Sets;

/// <summary>The settled looks of a set's row, in the order in which a set passes through them.</summary>
internal enum CollectionSetLook
{
    Locked,
    Unlocked,
    Completed,
    Claimed,
}
