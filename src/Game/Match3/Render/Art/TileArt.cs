using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Content;
using Tilewind.Match3.Render.Renderers;

namespace Tilewind.Match3.Render.Art;

/// <summary>
/// Makes the templates of tile layers. The view of a layer gives its object the size of a tile and scales it, so that a cell is
/// <see cref="Cell"/> wide inside. Pictures carry their own transparency: fading a tile sets the opacity of all of them.
/// </summary>
public static class TileArt
{
    /// <summary>The width of a cell inside a layer's object.</summary>
    public const float Cell = 1 / 1.28f;

    // The size of one cell in the board's pictures.
    private const float UnitsPerCell = 256;

    public static Sprite? Picture(string name) => BuiltInContent.Find<Sprite>(name);

    /// <summary>Creates a layer's object with its renderer.</summary>
    public static SceneObject TileLayer<TRenderer>(this UiBuilder ui, Action<TRenderer, SceneObject> furnish)
        where TRenderer : Component, new()
    {
        SceneObject root = ui.Root(size: new Vector2(100));
        root.Add<TRenderer>(renderer => furnish(renderer, root));
        return root;
    }

    /// <summary>Adds a sprite of the board atlas, which stays empty if the picture is missing.</summary>
    /// <param name="ui">The builder.</param>
    /// <param name="parent">The layer's object or a part of it.</param>
    /// <param name="name">The part's name, which clips use.</param>
    /// <param name="picture">The picture's name.</param>
    /// <param name="scale">How large it is; 1 is as it was drawn.</param>
    /// <param name="at">Its middle, in cells from the middle of the tile.</param>
    /// <param name="order">Above (or with a number below 0, beneath) the other pictures of the layer.</param>
    public static WorldSprite TilePicture(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string picture,
        float scale = 1,
        Vector2 at = default,
        int order = 0)
    {
        Sprite? sprite = picture.Length == 0 ? null : Picture(picture);
        Vector2 cells = (sprite?.Size ?? new Vector2(UnitsPerCell)) / UnitsPerCell;
        return ui.Object(parent, name, cells * scale * Cell, at * Cell).Add<WorldSprite>(image =>
        {
            image.Sprite = sprite;
            image.Size = cells * scale * Cell;
            image.Order = order;
        });
    }

    /// <summary>Adds a stack of sprites, each drawn above the previous one.</summary>
    public static SceneObject[] TileStack(this UiBuilder ui, SceneObject parent, params string[] pictures) =>
        [.. pictures.Select((picture, i) => ui.TilePicture(parent, picture, picture, order: i).SceneObject)];

    /// <summary>Adds a glow behind a piece.</summary>
    public static WorldSprite TileGlow(this UiBuilder ui, SceneObject parent, string color, float scale = 1.1f)
    {
        WorldSprite glow = ui.TilePicture(parent, "Glow", "glow", scale, order: -1);
        glow.Color = Tint.Parse(color);
        glow.Style = DrawStyle.Additive;
        return glow;
    }

    /// <summary>Adds an animated figure, which may be larger than a cell.</summary>
    public static SkeletonView TileFigure(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string rig,
        float cells = 1,
        Vector2 at = default)
    {
        SceneObject figure = ui.Object(parent, name, new Vector2(cells * Cell), at * Cell);
        figure.OrderLikePictures();
        return figure.Add<SkeletonView>(view =>
        {
            view.Rig = BuiltInContent.Folder?.ReadRig(rig);
            view.CatchesPointer = false;
        });
    }

    /// <summary>Adds the rectangle that a large tile covers, measured from its main cell.</summary>
    /// <param name="ui">The builder.</param>
    /// <param name="root">The layer's object.</param>
    /// <param name="cells">How many cells it is wide and high; the game may change it.</param>
    public static UiRect TileGround(this UiBuilder ui, SceneObject root, Vector2 cells = default)
    {
        SceneObject cell = ui.Object(root, "Cell", new Vector2(Cell));
        var ground = (UiRect)ui.Object(cell, "Content").Transform;
        ground.AnchorMax = cells == default ? Vector2.One : cells;
        return ground;
    }

    /// <summary>Adds a figure that fills a large tile's rectangle.</summary>
    public static SkeletonView TileFigure(this UiBuilder ui, UiRect ground, string name, string rig)
    {
        SkeletonView figure = ui.TileFigure(ground.SceneObject, name, rig);
        ((UiRect)figure.Transform).Fill();
        return figure;
    }

    /// <summary>A blocker of two by two cells that always takes the same number of hits, with a clip for each.</summary>
    public static void TileBlock(this UiBuilder ui, SceneObject root, TileLayerRendererBase renderer, string rig)
    {
        renderer.Content = ui.TileGround(root, new Vector2(2));
        renderer.SkeletalAnimator = ui.TileFigure(renderer.Content, "Block", rig);
        renderer.LayerIndexName = "LayerIndex";
        renderer.TileBaseMaxOffset = 2;
        renderer.TileHelpMaxOffset = 1;
    }

    /// <summary>Lets the clips of a figure's file move the named parts of the object.</summary>
    public static Animator TileClips(this SceneObject root, string rig) =>
        root.Add<Animator>(animator => animator.Clips = BuiltInContent.Folder?.ReadRig(rig)?.Clips);

    /// <summary>Adds debris that flies off on the layer's request. Lengths and speeds are in cells.</summary>
    public static ParticleEffect TileSplash(this UiBuilder ui, SceneObject parent, string picture, string color, int count)
    {
        SceneObject splash = ui.Object(parent, "Splash", new Vector2(Cell));
        splash.OrderLikePictures();
        return splash.Add<ParticleEffect>(particles =>
        {
            particles.PlaysWhenShown = false;
            particles.Recipe = new ParticleRecipe
            {
                Pictures = Picture(picture) is { } sprite ? [sprite] : [],
                Colors = [Tint.Parse(color), Tint.White],
                Burst = count,
                Seconds = 0.01f,
                Life = (0.35f, 0.6f),
                Size = (0.16f * Cell, 0.34f * Cell),
                SizeOverLife = Curve.Lines((0, 0.4f), (0.2f, 1), (1, 0)),
                Speed = (1.2f * Cell, 2.6f * Cell),
                Drag = 0.9f,
                Spin = (-180, 180),
                Additive = true,
            };
        });
    }

    /// <summary>Sorts a UI element among the sprites of its tile.</summary>
    public static void OrderLikePictures(this SceneObject part, int order = 0) =>
        part.Add<UiCanvas>(canvas => (canvas.Mode, canvas.OverridesOrder, canvas.Order) = (CanvasMode.World, true, order));
}
