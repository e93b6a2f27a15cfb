/*
 * Switches one image per side of a cell on or off, according to the wall flags passed in.
 */
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.DevTools.LevelTools.Overlays;

/// <summary>Marks the sides of a cell that have an invisible wall.</summary>
public sealed class DebugInvisibleWallRenderer : QzvComponent
{
    [Authored]
    internal SceneObject _northImage = null!;

    [Authored]
    internal SceneObject _eastImage = null!;

    [Authored]
    internal SceneObject _southImage = null!;

    [Authored]
    internal SceneObject _westImage = null!;

    /// <summary>
    /// Sets all four images on each call, so sides from an earlier call do not linger: N and E
    /// together show two images and hide the others.
    /// </summary>
    public void UpdateWalls(CardinalDirections walls)
    {
        _northImage.SetActive(walls.HasFlag(CardinalDirections.N));
        _eastImage.SetActive(walls.HasFlag(CardinalDirections.E));
        _southImage.SetActive(walls.HasFlag(CardinalDirections.S));
        _westImage.SetActive(walls.HasFlag(CardinalDirections.W));
    }
}
