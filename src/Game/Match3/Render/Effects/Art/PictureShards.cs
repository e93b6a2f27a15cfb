/*
 * Cuts a picture into four-cornered pieces around a point near its centre and draws them flying
 * apart until Seconds have passed. Enabling the component hooks Step to the game loop and calls
 * Break, which rolls the pieces and sets the time to 0. Step advances the time, and BuildShape
 * works out each place directly from it, so no movement is accumulated. Disabling unhooks Step;
 * enabling again starts a new break.
 */
using System.Numerics;
using Engine.Motion;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Breaks a picture into pieces that fly apart, turn, fall and fade. Lengths are in units of its own space.</summary>
public sealed class PictureShards : UiGraphic
{
    // Pieces are whole for most of their flight.
    private const float FadeFrom = 0.55f;

    private Shard[] _shards = [];
    /// <summary>
    /// Starts beyond any normal Seconds, so nothing is drawn or advanced before the first Break.
    /// </summary>
    private float _time = float.MaxValue;

    [Authored]
    private Sprite? _picture;

    public PictureShards()
    {
        CatchesPointer = false;
    }

    public Sprite? Picture
    {
        get => _picture;
        set
        {
            _picture = value;
            ShapeChanged();
        }
    }

    /// <summary>How many pieces it breaks into.</summary>
    [field: Authored]
    public int Count { get; set; } = 7;

    [field: Authored]
    public float Seconds { get; set; } = 0.6f;

    /// <summary>How far a piece would fly in a second.</summary>
    [field: Authored]
    public float Speed { get; set; } = 2.4f;

    [field: Authored]
    public float Gravity { get; set; } = 6;

    protected override void OnEnabled()
    {
        GameLoop.Current.Motion.Add(MotionOrder.Particles, Step);
        Break();
    }

    protected override void OnDisabled() => GameLoop.Current.Motion.Remove(Step);

    protected override void BuildShape(DrawShape shape)
    {
        if (_picture is not { } picture || _time >= Seconds)
            return;

        float share = _time / Seconds;
        // Stays at 1 until a share of 0.55, then falls evenly to 0: at 0.775 it is 0.225 / 0.45 =
        // 0.5.
        float alpha = Math.Clamp((1 - share) / (1 - FadeFrom), 0, 1);
        uint color = DrawVertex.Pack(Tint.White.WithAlpha(alpha));
        Vector2 size = Rect.Rect.Size;
        foreach (Shard shard in _shards)
        {
            Vector2 middle = (shard.Inner + shard.Left + shard.Outer + shard.Right) / 4;
            var turn = Matrix3x2.CreateRotation(shard.Spin * _time);
            // Corners are fractions of the size, but Speed is already a length and is not scaled.
            // The last factor slows the flight, down to 0.7 of the distance at the end.
            Vector2 place = (middle * size) + (shard.Speed * _time * (1 - (share * 0.3f)));
            place.Y -= Gravity * _time * _time / 2;
            Span<DrawVertex> corners = shape.AddQuad(picture.Page);
            for (int i = 0; i < 4; i++)
            {
                Vector2 corner = i switch { 0 => shard.Inner, 1 => shard.Left, 2 => shard.Outer, _ => shard.Right };
                Vector2 turned = Vector2.Transform((corner - middle) * size * (1 - (share * 0.35f)), turn);
                // Uses the corner at rest, so a piece keeps its bit of the picture while it turns.
                // Y is flipped: a corner at the top, 0.5, maps to Uv.Y itself.
                var uv = new Vector2(
                    picture.Uv.X + ((corner.X + 0.5f) * picture.Uv.Width),
                    picture.Uv.Y + ((0.5f - corner.Y) * picture.Uv.Height));
                corners[i] = new DrawVertex(new Vector3(place + turned, 0), color, uv);
            }
        }
    }

    /// <summary>Returns the point where a ray from the centre leaves the picture, as a fraction of its size.</summary>
    private static Vector2 EdgeAt(float angle)
    {
        (float sine, float cosine) = MathF.SinCos(angle);
        // Dividing by the larger component puts the point on the border: 0 degrees gives (0.5, 0)
        // and 45 degrees gives (0.5, 0.5).
        return new Vector2(cosine, sine) * 0.5f / MathF.Max(MathF.Abs(sine), MathF.Abs(cosine));
    }

    private void Break()
    {
        _time = 0;
        _shards = new Shard[Count];
        float step = MathF.Tau / Count;
        float start = ShowRandom.Between(0, step);
        Vector2 heart = ShowRandom.Direction() * 0.06f;
        for (int i = 0; i < Count; i++)
        {
            // Each piece ends at the angle where the next begins, so neighbours share an edge
            // without gaps.
            float from = start + (i * step);
            float middle = from + (step / 2);
            (float sine, float cosine) = MathF.SinCos(middle + ShowRandom.Between(-0.25f, 0.25f));
            // The 0.45 added to the sine tilts the flight upward before gravity takes over.
            _shards[i] = new Shard(
                heart,
                EdgeAt(from),
                EdgeAt(middle),
                EdgeAt(from + step),
                new Vector2(cosine, sine + 0.45f) * Speed * ShowRandom.Between(0.7f, 1.2f),
                ShowRandom.Between(-7f, 7f));
        }

        ShapeChanged();
    }

    private void Step(float seconds, float realSeconds)
    {
        if (_time >= Seconds)
            return;

        _time += seconds;
        // Also runs on the step that passes Seconds, so the shape is rebuilt empty and the last
        // pieces disappear.
        ShapeChanged();
    }

    private readonly record struct Shard(Vector2 Inner, Vector2 Left, Vector2 Outer, Vector2 Right, Vector2 Speed, float Spin);
}
