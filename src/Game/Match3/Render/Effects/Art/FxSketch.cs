using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Render.Art;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>
/// Draws an effect out of a few things that all effects share. Lengths are in cells from the effect's middle, times in seconds.
/// </summary>
internal sealed partial class FxSketch
{
    private readonly UiBuilder _ui;
    private readonly List<(string Name, FxMotion Motion)> _motions = [];

    public FxSketch(UiBuilder ui, string name)
    {
        _ui = ui;
        Root = ui.Root(name, new Vector2(100));
        Art = ui.Object(Root, "Art", Vector2.One);
        Space = Root.Add<CellSpace>(space => space._art = (UiRect)Art.Transform);
        Root.Add<AutoReleaseEffect>();
    }

    private FxSketch(UiBuilder ui, SceneObject root, float unit)
    {
        _ui = ui;
        Root = root;
        Art = ui.Object(root, "Art", Vector2.One);
        Art.Transform.LocalScale = new Vector3(unit, unit, 1);
    }

    public SceneObject Root { get; }

    /// <summary>What new parts are added to.</summary>
    public SceneObject Art { get; private set; }

    /// <summary>Null for what isn't measured in cells.</summary>
    public CellSpace? Space { get; }

    public UiBuilder Ui => _ui;

    /// <summary>Draws on a part of a screen; a length of 1 is so many units there.</summary>
    public static FxSketch On(UiBuilder ui, SceneObject root, float unit) => new(ui, root, unit);

    /// <summary>What the game drives the effect by.</summary>
    public FxSketch As<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        Root.Add(setUp);
        return this;
    }

    /// <summary>Adds a part that clips can move or the game can switch; what the action adds lies in it.</summary>
    public SceneObject Part(string name, Action<FxSketch>? furnish = null, Vector2 at = default)
    {
        SceneObject outer = Art;
        SceneObject part = _ui.Object(outer, name, Vector2.One, at);
        Art = part;
        furnish?.Invoke(this);
        Art = outer;
        return part;
    }

    public UiImage Picture(string name, string picture, float size = 1, Vector2 at = default, string color = White)
    {
        Sprite? sprite = TileArt.Picture(picture);
        float ratio = sprite is null ? 1 : sprite.Size.Y / sprite.Size.X;
        UiImage image = _ui.Image(Art, name, sprite, new Vector2(size, size * ratio), at);
        image.Color = sprite is null ? Tint.Clear : Tint.Parse(color);
        image.CatchesPointer = false;
        return image;
    }

    /// <summary>A picture that adds its light to what lies below, unless it has a colour to keep.</summary>
    public UiImage Light(string name, string picture, float size = 1, Vector2 at = default, string color = White)
    {
        UiImage image = Picture(name, picture, size, at, color);
        image.Style = color == White ? DrawStyle.Additive : DrawStyle.Normal;
        return image;
    }

    public SkeletonView Figure(string rig, float size = 1, Vector2 at = default, string clip = "")
    {
        SceneObject figure = _ui.Object(Art, rig, new Vector2(size), at);
        return figure.Add<SkeletonView>(view =>
        {
            view.Rig = Content.BuiltInContent.Folder?.ReadRig(rig);
            view.StartClip = clip;
            view.CatchesPointer = false;
        });
    }

    /// <summary>A clip; the one called "Main" plays as soon as the effect is seen.</summary>
    public FxSketch Plays(string name, float seconds, Action<FxMotion> describe, bool loops = false)
    {
        var motion = new FxMotion(seconds, loops);
        describe(motion);
        _motions.Add((name, motion));
        return this;
    }

    public FxSketch Plays(float seconds, Action<FxMotion> describe, bool loops = false) =>
        Plays(Animator.MainState, seconds, describe, loops);

    /// <summary>The finished template.</summary>
    public SceneObject Finish()
    {
        if (_motions.Count == 0)
            return Root;

        IEnumerable<string> parts = _motions.SelectMany(static clip => clip.Motion.Parts).Distinct();
        var clips = new ClipSet(parts, _motions.Select(static clip => clip.Motion.ToClip(clip.Name)));
        Root.GetOrAdd<Animator>().Clips = clips;
        return Root;
    }
}
