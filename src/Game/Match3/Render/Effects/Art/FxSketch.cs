/*
 * Assembles the object tree of an effect from images, particles, skeletons and clips, and returns
 * its root as a template. The public constructor makes a new root with a CellSpace, whereas On
 * wraps an existing object and scales its Art instead. Visual parts are parented to the current
 * Art, which Part swaps while its action runs, so nested calls become nested objects. The particle
 * methods differ in their recipes and share Throw, which looks up the pictures. Plays only
 * collects motions; Finish turns them into clips for an Animator, so it has to come after the last
 * Plays.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Match3.Render.Art;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>
/// Builds an effect from shared building blocks. Lengths are in cells from the effect's centre, times in seconds.
/// </summary>
internal sealed class FxSketch
{
    /// <summary>
    /// Doubles as a switch: Light and Still compare the colour text with it. Exactly "ffffff" is
    /// blended additively, while "FFFFFF" counts as a tint and is not.
    /// </summary>
    private const string White = "ffffff";

    /// <summary>
    /// Ends above 1, so the size given to a flash is not its largest: 1.5 starts at 0.375, reaches
    /// 1.35 after 18% of its life and ends at 1.68.
    /// </summary>
    private static readonly Curve s_swell = Curve.Lines((0, 0.25f), (0.18f, 0.9f), (1, 1.12f));
    /// <summary>
    /// Gains 62% of the full size in the first fifth of the life and only 12% in the second half,
    /// so a ring bursts outward and then slows.
    /// </summary>
    private static readonly Curve s_spread = Curve.Lines((0, 0.15f), (0.2f, 0.62f), (0.5f, 0.88f), (1, 1));
    private static readonly Curve s_fade = Curve.Lines((0, 1), (0.25f, 0.9f), (1, 0));
    /// <summary>
    /// Grows from half to full size in the first 15% of the life, then shrinks to nothing.
    /// </summary>
    private static readonly Curve s_shrink = Curve.Lines((0, 0.5f), (0.15f, 1), (0.6f, 0.8f), (1, 0));

    private readonly UiBuilder _ui;
    /// <summary>
    /// Held back until Finish, because a ClipSet needs the parts of all clips together.
    /// </summary>
    private readonly List<(string Name, FxMotion Motion)> _motions = [];

    public FxSketch(UiBuilder ui, string name)
    {
        _ui = ui;
        Root = ui.Root(name, new Vector2(100));
        Art = ui.Object(Root, "Art", Vector2.One);
        // Needs Art's rectangle, so Art has to be created first. Only this constructor sets Space;
        // a recipe that uses it without a null check, as the lightning pieces do, cannot run on a
        // sketch made by On.
        Space = Root.Add<CellSpace>(space => space._art = (UiRect)Art.Transform);
        Root.Add<AutoReleaseEffect>();
    }

    /// <summary>
    /// Adds nothing to the given root except Art, and leaves Space null. Art carries the scale
    /// itself: with a unit of 80, a picture of size 0.5 is 40 layout units wide.
    /// </summary>
    private FxSketch(UiBuilder ui, SceneObject root, float unit)
    {
        _ui = ui;
        Root = root;
        Art = ui.Object(root, "Art", Vector2.One);
        Art.Transform.LocalScale = new Vector3(unit, unit, 1);
    }

    /// <summary>
    /// On a sketch made by On this is the caller's own object, so As and Finish put their
    /// components on it.
    /// </summary>
    public SceneObject Root { get; }

    /// <summary>The parent of new parts.</summary>
    public SceneObject Art { get; private set; }

    /// <summary>Null for what isn't measured in cells.</summary>
    public CellSpace? Space { get; }

    /// <summary>
    /// Lets a recipe add objects outside Art, as the lightning pieces do directly under Root.
    /// </summary>
    public UiBuilder Ui => _ui;

    /// <summary>Starts a sketch on a part of a screen, where a length of 1 is <paramref name="unit"/> layout units.</summary>
    public static FxSketch On(UiBuilder ui, SceneObject root, float unit) => new(ui, root, unit);

    /// <summary>Adds the component through which the game controls the effect.</summary>
    public FxSketch As<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        // Goes on Root even when called inside the action of a Part, because Art plays no role
        // here.
        Root.Add(setUp);
        return this;
    }

    /// <summary>Adds a part that clips can move or the game can switch; what the action adds lies in it.</summary>
    public SceneObject Part(string name, Action<FxSketch>? furnish = null, Vector2 at = default)
    {
        // The outer parent is kept in a local, so parts can nest to any depth and each call puts
        // back the parent it found. What is added after the call is again a sibling of the new
        // part, not a child.
        SceneObject outer = Art;
        SceneObject part = _ui.Object(outer, name, Vector2.One, at);
        Art = part;
        furnish?.Invoke(this);
        Art = outer;
        return part;
    }

    /// <summary>
    /// The size is the width, and the height follows from the sprite's proportions: a sprite of 200
    /// by 100 with size 1 becomes 1 wide and 0.5 high.
    /// </summary>
    public UiImage Picture(string name, string picture, float size = 1, Vector2 at = default, string color = White)
    {
        Sprite? sprite = TileArt.Picture(picture);
        float ratio = sprite is null ? 1 : sprite.Size.Y / sprite.Size.X;
        UiImage image = _ui.Image(Art, name, sprite, new Vector2(size, size * ratio), at);
        // Without a sprite the image stays in the tree but is transparent, so the caller still
        // gets an object to place, and clips can still name it.
        image.Color = sprite is null ? Tint.Clear : Tint.Parse(color);
        image.CatchesPointer = false;
        return image;
    }

    /// <summary>Adds a sprite that is blended additively, unless it must keep its colour.</summary>
    public UiImage Light(string name, string picture, float size = 1, Vector2 at = default, string color = White)
    {
        UiImage image = Picture(name, picture, size, at, color);
        image.Style = color == White ? DrawStyle.Additive : DrawStyle.Normal;
        return image;
    }

    /// <summary>
    /// The rig's name is also the name of the object, so a clip moves the figure under that name.
    /// </summary>
    public SkeletonView Figure(string rig, float size = 1, Vector2 at = default, string clip = "")
    {
        SceneObject figure = _ui.Object(Art, rig, new Vector2(size), at);
        return figure.Add<SkeletonView>(view =>
        {
            // Without a content folder the rig is null, but the view is still created and
            // returned.
            view.Rig = Content.BuiltInContent.Folder?.ReadRig(rig);
            view.StartClip = clip;
            view.CatchesPointer = false;
        });
    }

    /// <summary>Adds a clip. The one called "Main" plays as soon as the effect appears.</summary>
    public FxSketch Plays(string name, float seconds, Action<FxMotion> describe, bool loops = false)
    {
        // The description runs at once, so values it captures are read during this call; only the
        // conversion to a Clip waits for Finish.
        var motion = new FxMotion(seconds, loops);
        describe(motion);
        _motions.Add((name, motion));
        return this;
    }

    /// <summary>
    /// Takes its name from Animator.MainState, so any further clip needs the overload with a name
    /// of its own.
    /// </summary>
    public FxSketch Plays(float seconds, Action<FxMotion> describe, bool loops = false) =>
        Plays(Animator.MainState, seconds, describe, loops);

    /// <summary>Completes the effect and returns its template.</summary>
    public SceneObject Finish()
    {
        // A sketch without clips gets no Animator from here.
        if (_motions.Count == 0)
            return Root;

        // A part that several clips move is listed once. Tracks on the root itself are already
        // left out by FxMotion.Parts.
        IEnumerable<string> parts = _motions.SelectMany(static clip => clip.Motion.Parts).Distinct();
        var clips = new ClipSet(parts, _motions.Select(static clip => clip.Motion.ToClip(clip.Name)));
        // An object passed to On may already have an Animator; it is then reused, and its clips
        // are replaced.
        Root.GetOrAdd<Animator>().Clips = clips;
        return Root;
    }

    /// <summary>
    /// Each picture is a separate argument here; callers that take several names in one text, such
    /// as Bits and Wake, split it at the blanks first.
    /// </summary>
    public ParticleEffect Throw(string name, ParticleRecipe recipe, params string[] pictures) =>
        _ui.Object(Art, name, Vector2.One).Add<ParticleEffect>(particles =>
        {
            // Names that yield no sprite are dropped, so the effect still works with those that
            // remain. Below, Seconds survives only in a recipe that emits per second, such as
            // Wake; a burst gets 0.01 whatever its recipe says.
            Sprite[] sprites = [.. pictures.Select(TileArt.Picture).OfType<Sprite>()];

            // Particles without a picture would be white squares.
            particles.Recipe = sprites.Length == 0
                ? new ParticleRecipe()
                : recipe with { Pictures = sprites, Seconds = recipe.PerSecond > 0 ? recipe.Seconds : 0.01f };
        });

    /// <summary>A star of light that is gone at once.</summary>
    public ParticleEffect Flash(string color = White, float size = 1.5f, float seconds = 0.22f, float after = 0) =>
        Throw("Flash", Still(color, size, seconds, after) with { SizeOverLife = s_swell }, "burst");

    /// <summary>
    /// Swells like Flash but uses a softer default timing of 0.3 seconds. A tint such as the
    /// "ffb84a" of Fractures.Spark makes Still turn additive blending off.
    /// </summary>
    public ParticleEffect Glow(string color = White, float size = 1.6f, float seconds = 0.3f, float after = 0) =>
        Throw(
            "Glow",
            Still(color, size, seconds, after) with { SizeOverLife = s_swell },
            "halo");

    /// <summary>
    /// The size is the final one, since s_spread ends at 1, whereas Flash and Glow grow to 1.12
    /// times theirs.
    /// </summary>
    public ParticleEffect Ring(string color = White, float size = 2, float seconds = 0.35f, float after = 0) =>
        Throw("Ring", Still(color, size, seconds, after) with { SizeOverLife = s_spread }, "ring_wave");

    /// <summary>Soft clouds that rise and thin out.</summary>
    public ParticleEffect Puffs(
        string color = White, int count = 4, float size = 0.5f, float speed = 1.2f, float after = 0, float seconds = 0.5f) =>
        Throw(
            "Puffs",
            new ParticleRecipe
            {
                Burst = count,
                Delay = after,
                Life = (seconds * 0.7f, seconds),
                Size = (size * 0.7f, size * 1.2f),
                SizeOverLife = Curve.Lines((0, 0.5f), (0.3f, 1), (1, 1.35f)),
                AlphaOverLife = Curve.Lines((0, 0.9f), (0.4f, 0.7f), (1, 0)),
                Colors = [Tint.Parse(color)],
                Speed = (speed * 0.6f, speed * 1.3f),
                Drag = 3.5f,
                Gravity = new Vector2(0, 0.8f),
                Spin = (-60, 60),
                Area = ParticleArea.Circle,
                AreaSize = new Vector2(0.35f),
            },
            "puff");

    /// <summary>Adds debris that is thrown up and falls.</summary>
    public ParticleEffect Bits(
        string picture, int count = 6, float size = 0.26f, float speed = 3, string color = White, float after = 0) =>
        Throw(
            "Bits",
            new ParticleRecipe
            {
                Burst = count,
                Delay = after,
                Life = (0.4f, 0.65f),
                Size = (size * 0.7f, size * 1.25f),
                SizeOverLife = Curve.Lines((0, 0.7f), (0.15f, 1), (1, 0.65f)),
                AlphaOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)),
                Colors = [Tint.Parse(color)],
                Speed = (speed * 0.6f, speed * 1.2f),
                Gravity = new Vector2(0, -8),
                Spin = (-500, 500),
                Area = ParticleArea.Circle,
                AreaSize = new Vector2(0.3f),
            },
            picture.Split(' '));

    /// <summary>
    /// Alpha stays at 1 throughout, so a sparkle goes out by shrinking to nothing through s_shrink.
    /// The arguments are centres of ranges rather than exact values: the default speed of 1.6 gives
    /// 0.8 to 2.08, and 0.5 seconds gives lives of 0.3 to 0.5.
    /// </summary>
    public ParticleEffect Sparkles(
        string color = White, int count = 5, float size = 0.28f, float speed = 1.6f, float after = 0, float seconds = 0.5f) =>
        Throw(
            "Sparkles",
            new ParticleRecipe
            {
                Burst = count,
                Delay = after,
                Life = (seconds * 0.6f, seconds),
                Size = (size * 0.6f, size * 1.2f),
                SizeOverLife = s_shrink,
                AlphaOverLife = Curve.Lines((0, 1)),
                Colors = [Tint.Parse(color)],
                Speed = (speed * 0.5f, speed * 1.3f),
                Drag = 2.6f,
                Angle = (0, 45),
                Spin = (-90, 90),
                Area = ParticleArea.Circle,
                AreaSize = new Vector2(0.5f),
            },
            "spark");

    /// <summary>Adds curls of wind, the recurring motif of the game's effects.</summary>
    public ParticleEffect Gusts(string color = White, int count = 3, float size = 0.6f, float speed = 2.4f, float after = 0) =>
        Throw(
            "Gusts",
            new ParticleRecipe
            {
                Burst = count,
                Delay = after,
                Life = (0.28f, 0.42f),
                Size = (size * 0.8f, size * 1.15f),
                SizeOverLife = Curve.Lines((0, 0.5f), (0.3f, 1), (1, 0.9f)),
                AlphaOverLife = Curve.Lines((0, 0), (0.2f, 0.75f), (1, 0)),
                Colors = [Tint.Parse(color)],
                Speed = (speed * 0.8f, speed * 1.2f),
                Drag = 1.5f,
                Angle = 0,
                PointsAlongFlight = true,
                Area = ParticleArea.Circle,
                AreaSize = new Vector2(0.5f),
            },
            "wind");

    /// <summary>Breaks a picture into pieces.</summary>
    public PictureShards Shards(string picture, int count = 7, float size = 1, float speed = 2.4f) =>
        _ui.Object(Art, "Shards", new Vector2(size)).Add<PictureShards>(shards =>
        {
            // An empty name leaves the picture null, and PictureShards then draws nothing. Seconds
            // and Gravity keep that component's defaults.
            shards.Picture = picture.Length == 0 ? null : TileArt.Picture(picture);
            shards.Count = count;
            shards.Speed = speed;
        });

    /// <summary>Makes a part tintable by the game. Additive blending would lose the colour.</summary>
    public static ParticleEffect Paintable(ParticleEffect particles)
    {
        // Replaces the recipe with a changed copy, so it has to run after Throw has set the
        // recipe; pictures and timing carry over.
        particles.Recipe = particles.Recipe with { Additive = false };
        return particles;
    }

    /// <summary>
    /// Creates a motionless particle. Only white is blended additively, because on the bright floor any colour would turn white.
    /// </summary>
    private static ParticleRecipe Still(string color, float size, float seconds, float after) => new()
    {
        Colors = [Tint.Parse(color)],
        Burst = 1,
        Delay = after,
        Life = seconds,
        Size = size,
        AlphaOverLife = s_fade,
        Speed = 0,
        Additive = color == White,
    };

    /// <summary>Adds a ribbon of light.</summary>
    public WorldTrail Ribbon(string color, float width = 0.4f, float seconds = 0.3f, string picture = "")
    {
        // Hangs under the current Art, so a ribbon added in the action of a Part trails that
        // part's own motion.
        SceneObject part = _ui.Object(Art, "Trail", Vector2.One);
        return part.Add<WorldTrail>(trail =>
        {
            trail.Width = width;
            trail.Seconds = seconds;
            trail.Color = Tint.Parse(color);
            trail.Sprite = picture.Length == 0 ? null : TileArt.Picture(picture);
            // There is no test for white as in Light, so a tinted ribbon is additive too.
            trail.Style = DrawStyle.Additive;
        });
    }

    /// <summary>Adds particles that trail behind and fade. Sizes are in cells, whatever the scale of the moving object.</summary>
    public ParticleEffect Wake(
        string picture, string color = White, float perSecond = 30, float size = 0.25f, float seconds = 0.45f) =>
        Throw(
            "Wake",
            new ParticleRecipe
            {
                PerSecond = perSecond,
                Seconds = 1,
                Loops = true,
                Life = (seconds * 0.6f, seconds),
                Size = (size * 0.5f, size),
                SizeOverLife = s_shrink,
                AlphaOverLife = Curve.Lines((0, 1), (0.5f, 0.8f), (1, 0)),
                Colors = [Tint.Parse(color)],
                Speed = (0.1f, 0.7f),
                Spin = (-120, 120),
                Area = ParticleArea.Circle,
                AreaSize = new Vector2(0.4f),
                StaysInWorld = true,
            },
            picture.Split(' '));

    /// <summary>Adds the area that the effect hits.</summary>
    public VolumeBase Volume(float width, float height) =>
        Part("Volume").Add<CapsuleVolume>(volume => volume._size = new Vector2(width, height));
}
