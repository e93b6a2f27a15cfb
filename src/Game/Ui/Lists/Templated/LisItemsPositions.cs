using System.Numerics;

namespace Tilewind.Ui.Lists.Templated;

/// <summary>The world positions of a list's rows at rest, which the row animations aim at.</summary>
public sealed class LisItemsPositions
{
    /// <summary>The list index of the first position.</summary>
    public int startIndex { get; set; }

    /// <summary>Sorted from the top down.</summary>
    public List<Vector3> positions { get; } = [];
}
