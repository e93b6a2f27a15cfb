using System.Numerics;
using Engine.Content;
using Tilewind.Config;

namespace Tilewind.DevTools.Gallery;

/// <summary>Lays pieces of the interface on a sheet of 1080 x 1920, measured from its upper left corner.</summary>
internal sealed class GallerySheet(SceneObject root, ContentFolder content, IConfig config)
{
    public SceneObject Root => root;

    public ContentFolder Content => content;

    public IConfig Config => config;

    public Sprite Find(string name) =>
        content.FindSprite(name) ?? throw new InvalidOperationException($"The gallery needs the picture '{name}'");

    /// <summary>A sheet inside this one that can move or be switched as a whole.</summary>
    public GallerySheet Part(string name)
    {
        var part = new SceneObject(name, root.Transform);
        ((UiRect)part.Transform).Fill();
        return new GallerySheet(part, content, config);
    }

    public SceneObject Place(string name, float x, float y, float width, float height)
    {
        var placed = new SceneObject(name, root.Transform);
        var rect = (UiRect)placed.Transform;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0, 1);
        rect.SizeDelta = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x + (width / 2), -(y + (height / 2)));
        return placed;
    }

    /// <summary>Covers everything below with one colour.</summary>
    public void Ground(string color)
    {
        UiImage ground = new SceneObject("Ground", root.Transform).Add<UiImage>();
        ground.Rect.Fill();
        ground.Color = Tint.Parse(color);
    }

    /// <summary>Room for a board, whose own points count from its lower left corner.</summary>
    public SceneObject BoardArea(float x, float y, float width, float height)
    {
        SceneObject area = Place("Board", x, y, width, height);
        var rect = (UiRect)area.Transform;
        rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition -= new Vector2(width, height) / 2;
        return area;
    }

    /// <summary>A picture around a point, in its own ratio.</summary>
    public UiImage Picture(string name, float centerX, float centerY, float width)
    {
        Sprite sprite = Find(name);
        float height = width * sprite.Size.Y / sprite.Size.X;
        UiImage image = Place(name, centerX - (width / 2), centerY - (height / 2), width, height).Add<UiImage>();
        image.Sprite = sprite;
        return image;
    }

    /// <summary>A part of a scene, where its own file says it stands.</summary>
    public UiImage ScenePart(string name)
    {
        Vector2 place = content.FindAtlasOf(name)!.Pictures[name].Place;
        Vector2 size = Find(name).Size;
        return Picture(name, place.X + (size.X / 2), place.Y + (size.Y / 2), size.X);
    }

    /// <summary>A stretched piece whose visible body fills the rectangle.</summary>
    public UiImage Panel(string name, float x, float y, float width, float height, float scale = 1)
    {
        UiImage image = Place(name, x, y, width, height).Add<UiImage>();
        image.Sprite = Find(name);
        image.Mode = ImageMode.Sliced;
        image.BorderScale = scale;
        return image;
    }

    /// <summary>A line of text whose capitals are centred on y; it shrinks to 70 % before it breaks.</summary>
    public UiText Text(
        string text, float x, float y, float size, Ink ink, bool isHeading = true, float share = 0.5f, float room = 900)
    {
        UiText label = Place(text, x - (room * share), y - size, room, size * 2).Add<UiText>();
        label.Text = text;
        label.Font = isHeading ? Fonts.Heading : Fonts.Body;
        label.SizesItself = true;
        label.LargestSize = size;
        label.SmallestSize = size * 0.7f;
        label.Wraps = false;
        label.Color = Tint.Parse(ink.Color);
        label.Ink = ink.ToTextInk();
        label.Gradient = ink.ToGradient();
        label.Alignment = share == 0 ? TextAlignment.MiddleLeft : TextAlignment.MiddleCenter;
        label.CatchesPointer = false;
        return label;
    }

    /// <summary>Lines of running text in a rectangle.</summary>
    public UiText Paragraph(string text, float x, float y, float width, float height, float size, Ink ink)
    {
        UiText label = Place("text", x, y, width, height).Add<UiText>();
        label.Text = text;
        label.FontSize = size;
        label.LineSpacing = -10;
        label.Color = Tint.Parse(ink.Color);
        label.CatchesPointer = false;
        return label;
    }
}
