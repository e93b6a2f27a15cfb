/*
 * Builds a lightning bolt out of pooled pieces laid end to end. Both ways of playing end in
 * DrawLightning, which stretches the pieces to fill a segment; a broken line calls it for several
 * segments, most of them through delayed calls. The bolt remembers its pieces and pending calls,
 * so that OnRelease can stop the calls and give the pieces back.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Effects.Lightning;

/// <summary>Draws lightning segments from one cell to another, straight or in a zigzag.</summary>
public sealed class LightningBoltEffect : QzvComponent, IPoolItem
{
    /// <summary>
    /// Points closer than this count as one, which avoids dividing by a length of zero.
    /// </summary>
    private const float Nearly = 1e-5f;
    /// <summary>
    /// Must stay at two or more, because PlayAsBrokenLine divides by the number of segments less
    /// one.
    /// </summary>
    private const int FewestSegments = 2;
    private const int MostSegments = 6;

    // How far the bolt bends to the side, as a share of its length.
    private const float Sideways = 0.05f;

    private readonly List<SceneObject> _lightningPieces = [];
    private readonly List<Tween> _tweeners = [];

    public void OnInstantiate() => SceneObject.SetActive(false);

    public void OnSpawn() => SceneObject.SetActive(true);

    public void OnRelease()
    {
        SceneObject.SetActive(false);
        // Calls are stopped before the pieces go back; a late segment would otherwise draw onto a
        // bolt that is already released.
        _tweeners.ForEach(static tweener => tweener.Stop());
        _tweeners.Clear();
        foreach (SceneObject piece in _lightningPieces)
        {
            if (!piece.IsAlive())
                continue;

            // Pieces return in a neutral state. DrawLightning multiplies the scale it finds, so
            // without the reset the stretch would build up with each reuse.
            piece.Transform.LocalPosition = Vector3.Zero;
            piece.Transform.LocalRotation = Quaternion.Identity;
            piece.Transform.LocalScale = Vector3.One;
            piece.Release();
        }

        _lightningPieces.Clear();
    }

    public void PlayAsStraightLine(GoPool pieces, Coords from, Coords to, Vector2 tileSize, LightningLook look) =>
        DrawLightning(pieces, from.GetPositionOfCoordinate(tileSize), to.GetPositionOfCoordinate(tileSize), look);

    /// <summary>The first segment shows at once, the last after that many seconds.</summary>
    public void PlayAsBrokenLine(
        GoPool pieces,
        Coords from,
        Coords to,
        Func<Coords, Vector3> positionOf,
        float time,
        LightningLook look)
    {
        int segments = ShowRandom.Between(FewestSegments, MostSegments + 1);
        Vector3 start = positionOf(from);
        Vector3 end = positionOf(to);
        float length = Vector3.Distance(start, end);
        Vector3 direction = DirectionOf(start, end);
        // At right angles to the bolt. A length of 400 gives 20, which the random factor turns
        // into a bend of 10 to 60.
        Vector3 aside = new Vector3(-direction.Y, direction.X, 0) * Sideways * length;
        float side = ShowRandom.Next() > 0.5f ? 1 : -1;
        float progress = 0;
        Vector3 segmentStart = start;

        for (int i = 0; i < segments; i++)
        {
            Vector3 segmentEnd = end;
            if (i < segments - 1)
            {
                // Each step is half to all of an equal share, so bends stay short of the end: four
                // segments over 400 advance 50 to 100 each, at most 300 in total.
                progress += length / segments * ShowRandom.Between(0.5f, 1);
                Vector3 bend = start + (direction * progress) + (aside * side * ShowRandom.Between(0.5f, 3));
                segmentEnd = bend + ((bend - segmentStart) * ShowRandom.Between(0, 0.2f));
            }

            // Spreads the starts evenly: a time of 0.4 with five segments gives 0, 0.1, 0.2, 0.3
            // and 0.4.
            DrawLater(time / (segments - 1) * i, pieces, segmentStart, segmentEnd, look);
            segmentStart = segmentEnd;
            side = -side;
        }
    }

    private static Vector3 DirectionOf(Vector3 from, Vector3 to)
    {
        float length = Vector3.Distance(from, to);
        return length <= Nearly ? Vector3.Zero : (to - from) / length;
    }

    private void DrawLater(float delay, GoPool pieces, Vector3 from, Vector3 to, LightningLook look)
    {
        if (delay <= 0)
            DrawLightning(pieces, from, to, look);
        else
            _tweeners.Add(Rx.Invoke(delay, _ => DrawLightning(pieces, from, to, look)));
    }

    private void DrawLightning(GoPool pieces, Vector3 from, Vector3 to, LightningLook look)
    {
        if (pieces.Template?.Transform is not UiRect template)
            return;

        float pieceLength = template.Size.Y;
        float exactCount = Vector3.Distance(from, to) / pieceLength;
        // A distance of 250 with pieces of 100 gives 2.5, rounded to the even 2. The stretch is
        // then 1.25, and pieces at 0 and 125 fill the distance. A segment that rounds to zero
        // pieces is not drawn.
        int count = (int)MathF.Round(exactCount);
        if (count < 1)
            return;

        float stretch = exactCount / count;
        Vector3 direction = DirectionOf(from, to);
        float angle = MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI;
        for (int i = 0; i < count; i++)
        {
            if (pieces.Spawn<LightningBoltPieceEffect>() is not { } piece)
                return;

            piece.Transform.LocalPosition = from + (direction * pieceLength * stretch * i);
            piece.Transform.LocalScale *= new Vector3(stretch, look.Width, 1);
            piece.Transform.LocalAngle = angle;
            piece.UpdateImageColors(look.Base, look.Overlay);
            _lightningPieces.Add(piece.SceneObject);
        }
    }
}
