namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>How many connections a <see cref="NodePort"/> takes.</summary>
public enum ConnectionKind
{
    Multiple,

    /// <summary>At most one: a new connection replaces the old.</summary>
    Override,
}
