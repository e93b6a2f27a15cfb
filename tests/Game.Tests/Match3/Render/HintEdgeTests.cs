/*
 * Draws edges of a one-cell board with HintEdgeRenderer and reads the result back as text, one
 * word for each quarter. The renderer is wired with empty named objects in place of sprites, so
 * Shown can tell from names and angles which piece was taken.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Outline;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Board;

namespace Tilewind.Tests.Match3.Render;

public class HintEdgeTests
{
    [Fact]
    public void An_edge_takes_its_pieces_by_their_shape_and_gives_them_back()
    {
        using var stage = new TestStage();
        HintEdgeRenderer edge = stage.Wired<HintEdgeRenderer>(piece =>
        {
            SceneObject Make(string name) => new(name, stage.Canvas.Transform);
            piece._quarterSceneObjects = [.. Enumerable.Range(0, Edge.QuarterCount).Select(i => Make($"Quarter{i}"))];
            (piece._edgeCornerSprite, piece._edgeRecessSprite, piece._edgeFaceSprite) =
                (Make("Corner"), Make("Recess"), Make("Face"));
        });
        Edge[] edges = [.. new GridPerimeterData(Boards.Of(".")).Edges];

        edge.Init(edges[0], new Places());
        Assert.Equal("- - Corner90 -", Shown(edge));

        // No Clear comes in between, so Init itself has to put the corner away before the faces
        // appear.
        edge.Init(edges[3], new Places());
        Assert.Equal("- Face180 Face180 -", Shown(edge));

        edge.Clear();
        // After Clear the two quarters are still active but show no piece, hence "0" and not "-".
        Assert.Equal("- 0 0 -", Shown(edge));
    }

    /// <summary>
    /// Writes "-" for an inactive quarter, "0" for an active one without a visible piece, and
    /// otherwise name and angle. Adding 360 makes negative angles comparable: -90 becomes 270.
    /// </summary>
    private static string Shown(HintEdgeRenderer edge) => string.Join(' ', edge._quarterSceneObjects.Select(static quarter =>
        !quarter.ActiveSelf ? "-" : quarter.Transform.Children.FirstOrDefault(
            static piece => piece.SceneObject.ActiveSelf) is { } shown
            ? $"{shown.SceneObject.Name}{(quarter.Transform.LocalAngle + 360) % 360}"
            : "0"));

    private sealed class Places : ICoordsConverter
    {
        public Vector2 ToDisplacedLocalPosition(Coords coords) => default;

        public Vector2 ToLocalPosition(Coords coords) => default;

        public Vector2 ToLocalPosition(Vector2 point) => point;

        public Vector2 ToDisplacedWorldPosition(Vector2 point) => point;

        public Vector2 ToWorldPosition(Vector2 point) => point;
    }
}
