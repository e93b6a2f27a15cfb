/*
 * Throws particles, moves them and draws them from one list. While the component is enabled, the
 * game loop calls Step, which first flies the living particles, then lets ThrowFor add new ones
 * and asks for a new shape that BuildShape draws. Play only sets the clock and throws the first
 * burst if there is no delay; ThrowFor does the rest from the same clock. Places and speeds are in
 * world units if the recipe's particles stay in the world, otherwise in the effect's own space, so
 * throwing, flying and drawing must agree on this.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Loop;
using Engine.Motion;
using Engine.Scene;
using Engine.Ui;
using Engine.Values;

namespace Engine.Particles;

/// <summary>Emits particles as its recipe describes.</summary>
public class ParticleEffect : UiGraphic
{
    // Steps of this share of a way spread evenly over it, however many there are.
    private const float GoldenShare = 0.618034f;

    [Authored]
    private ParticleRecipe _recipe = new();

    [Authored]
    private bool _playsWhenShown = true;

    private readonly List<Particle> _particles = [];
    private Vector2[] _outline = [];
    /// <summary>
    /// Seconds into the current round, negative while the delay runs.
    /// </summary>
    private float _time;
    /// <summary>
    /// The part of a particle still due from earlier frames, below 1 between steps.
    /// </summary>
    private float _owed;
    /// <summary>
    /// Null until a seed is set; the shared source is used until then.
    /// </summary>
    private Random? _random;

    private float _outlinePlace;

    public ParticleEffect()
    {
        CatchesPointer = false;
    }

    public ParticleRecipe Recipe
    {
        get => _recipe;
        set => _recipe = value;
    }

    public bool PlaysWhenShown
    {
        get => _playsWhenShown;
        set => _playsWhenShown = value;
    }

    /// <summary>True while the effect throws new particles.</summary>
    public bool IsThrowing { get; private set; }

    /// <summary>True while anything of the effect is still to be seen or to come.</summary>
    public bool IsPlaying => IsThrowing || _particles.Count > 0;

    public int Count => _particles.Count;

    // Particles that stay in the world fly in its units.
    private float FlightScale => _recipe.StaysInWorld ? Transform.WorldScale.X : 1;

    /// <summary>Effects of one recipe and one seed look alike.</summary>
    public void SetSeed(int seed) => _random = new Random(seed);

    /// <summary>Restarts the emission. Particles that are alive stay.</summary>
    public void Play(bool withChildren = true)
    {
        // A delay of 0.5 starts the clock at -0.5. The burst then comes from ThrowFor when the
        // clock reaches zero, not from here.
        _time = -_recipe.Delay;
        _owed = 0;
        IsThrowing = true;
        if (_time >= 0)
            Throw(_recipe.Burst);

        ForChildren(withChildren, static child => child.Play(withChildren: false));
    }

    /// <summary>Throws no more; the particles in the air go on unless they are cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        IsThrowing = false;
        if (clear)
            Clear(withChildren: false);

        ForChildren(withChildren, child => child.Stop(withChildren: false, clear));
    }

    public void Clear(bool withChildren = true)
    {
        _particles.Clear();
        // Step returns early once nothing plays, so the emptied shape must be announced here.
        ShapeChanged();
        ForChildren(withChildren, static child => child.Clear(withChildren: false));
    }

    /// <summary>Sets the closed line, in the effect's own space, on which particles of an outline effect begin.</summary>
    public void SetOutline(IEnumerable<Vector2> points) => _outline = [.. points];

    protected override void OnEnabled()
    {
        GameLoop.Current.Motion.Add(MotionOrder.Particles, Step);
        // Children are left out, as each effect decides for itself when it is enabled.
        if (_playsWhenShown)
            Play(withChildren: false);
    }

    protected override void OnDisabled()
    {
        GameLoop.Current.Motion.Remove(Step);
        Stop(withChildren: false, clear: true);
    }

    private void ForChildren(bool wanted, Action<ParticleEffect> act)
    {
        if (!wanted)
            return;

        foreach (ParticleEffect child in SceneObject.GetAllInChildren<ParticleEffect>())
        {
            // The search may return this effect too, and Play would then throw its burst twice.
            if (!ReferenceEquals(child, this))
                act(child);
        }
    }

    protected override void BuildShape(DrawShape shape)
    {
        foreach (Particle particle in _particles)
        {
            // Stays below 1, as Fly drops particles that reach their life, and a life is at least
            // 0.001, so the division holds.
            float share = particle.Age / particle.Life;
            float size = particle.Size * _recipe.SizeOverLife.At(share);
            Tint tint = particle.Color.WithAlpha(particle.Color.A * _recipe.AlphaOverLife.At(share));
            // Turns first and moves second; the other way round the particle would circle the
            // origin.
            Matrix3x2 turn = Matrix3x2.CreateRotation(particle.Angle * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(LocalPlace(particle));
            if (particle.Picture is { } picture)
            {
                // A picture of 40 by 20 at size 20 becomes 10 high.
                float height = size * picture.Size.Y / picture.Size.X;
                shape.AddSprite(picture, new Rect(-size / 2, -height / 2, size, height), turn, tint, _recipe.Additive);
            }
            else
            {
                // Only the translation of the matrix is used, so a particle without a picture is a
                // square that does not turn.
                shape.AddRect(new Rect(turn.M31 - (size / 2), turn.M32 - (size / 2), size, size), tint);
            }
        }
    }

    private void Step(float seconds, float realSeconds)
    {
        if (!IsPlaying)
            return;

        // Flying comes before throwing, so new particles are drawn once at their starting place
        // and age.
        Fly(seconds);
        if (IsThrowing)
            ThrowFor(seconds);

        // Also reached in the step in which the last particle dies, so that it vanishes from the
        // shape.
        ShapeChanged();
    }

    private void Fly(float seconds)
    {
        // Survivors move down over the dead in one pass and keep their order; the tail is cut off
        // afterwards.
        int kept = 0;
        // Drag 2 over 0.1 s leaves 0.8 of the speed. The floor of 0 keeps a long frame from
        // reversing the flight.
        float slowing = MathF.Max(0, 1 - (_recipe.Drag * seconds));
        Vector2 fall = _recipe.Gravity * seconds * FlightScale;
        for (int i = 0; i < _particles.Count; i++)
        {
            Particle particle = _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;

            particle.Speed = (particle.Speed + fall) * slowing;
            particle.Place += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
            _particles[kept++] = particle;
        }

        _particles.RemoveRange(kept, _particles.Count - kept);
    }

    private void ThrowFor(float seconds)
    {
        bool wasWaiting = _time < 0;
        _time += seconds;
        if (_time < 0)
            return;

        if (wasWaiting)
            Throw(_recipe.Burst);

        // At 25 a second and 0.1 s a frame, 2.5 are owed: 2 are thrown, 0.5 is kept, and the next
        // frame throws 3.
        _owed += _recipe.PerSecond * seconds;
        int due = (int)_owed;
        _owed -= due;
        Throw(due);
        if (_time < _recipe.Seconds)
            return;

        if (!_recipe.Loops)
        {
            IsThrowing = false;
            return;
        }

        // Keeps the overshoot, so rounds do not drift: 1.03 in a round of 1 s goes on at 0.03.
        _time -= _recipe.Seconds;
        Throw(_recipe.Burst);
    }

    private void Throw(int count)
    {
        _particles.EnsureCapacity(_particles.Count + count);
        Random shared = ShowRandom.Source;
        // The picks below draw from this shared source. It is swapped only for the call, so a
        // seeded effect repeats its draws whatever others draw in between.
        ShowRandom.Source = _random ?? shared;
        AddParticles(count);
        ShowRandom.Source = shared;
    }

    private void AddParticles(int count)
    {
        float scale = FlightScale;
        for (int i = 0; i < count; i++)
        {
            // Drawn before the place, which depends on it in a circle. With a seed, the order of
            // all draws here decides how the effect looks.
            float direction = _recipe.Direction.Pick();
            Vector2 place = PickPlace(ref direction);
            (float sine, float cosine) = MathF.SinCos(direction * MathF.PI / 180);
            _particles.Add(new Particle
            {
                Place = _recipe.StaysInWorld ? ToWorld(place) : place,
                Speed = new Vector2(cosine, sine) * _recipe.Speed.Pick() * scale,
                Angle = _recipe.Angle.Pick() + (_recipe.PointsAlongFlight ? direction : 0),
                Spin = _recipe.Spin.Pick(),
                Size = _recipe.Size.Pick(),
                Life = MathF.Max(_recipe.Life.Pick(), 1e-3f),
                Color = Pick(_recipe.Colors, Tint.White),
                Picture = Pick(_recipe.Pictures, null),
            });
        }
    }

    private Vector2 PickPlace(ref float direction)
    {
        switch (_recipe.Area)
        {
            case ParticleArea.Circle:
                (float sine, float cosine) = MathF.SinCos(direction * MathF.PI / 180);
                // The root spreads particles evenly over the area: a quarter of the draws lie
                // below 0.25 and land within half the radius, which is a quarter of the circle.
                return new Vector2(cosine, sine) * _recipe.AreaSize / 2 * MathF.Sqrt(ShowRandom.Next());
            case ParticleArea.Box:
                return new Vector2(ShowRandom.Next() - 0.5f, ShowRandom.Next() - 0.5f) * _recipe.AreaSize;
            // An outline of fewer than two points has no side, so particles begin at the origin.
            case ParticleArea.Outline when _outline.Length > 1:
                // Successive places are about 0.618, 0.236 and 0.854 from a fresh start, without
                // random draws.
                _outlinePlace = (_outlinePlace + GoldenShare) % 1;
                float place = _outlinePlace * _outline.Length;
                // With 4 points, 0.618 gives 2.47: side 2, 0.47 along it. The limit catches a
                // product that rounds up to the length.
                int side = Math.Min((int)place, _outline.Length - 1);
                return Vector2.Lerp(_outline[side], _outline[(side + 1) % _outline.Length], place - side);
            default:
                return default;
        }
    }

    /// <summary>
    /// A list of one item costs no random draw.
    /// </summary>
    private static T Pick<T>(IReadOnlyList<T> from, T otherwise) =>
        from.Count == 0 ? otherwise : from[from.Count == 1 ? 0 : ShowRandom.Between(0, from.Count)];

    private Vector2 ToWorld(Vector2 place)
    {
        Vector3 world = Transform.ToWorld(new Vector3(place, 0));
        return new Vector2(world.X, world.Y);
    }

    /// <summary>
    /// World places are turned back at each build, so particles stay put while the effect moves.
    /// </summary>
    private Vector2 LocalPlace(in Particle particle)
    {
        if (!_recipe.StaysInWorld)
            return particle.Place;

        Vector3 local = Transform.ToLocal(new Vector3(particle.Place, 0));
        return new Vector2(local.X, local.Y);
    }
}
