using System.Numerics;
using Tilewind.Content;

namespace Tilewind.Ui.Look;

/// <summary>Builds icons and nine-sliced surfaces.</summary>
public static class LookPictures
{
    /// <summary>The picture of that name; null where the program runs without pictures.</summary>
    public static Sprite? Find(string picture) => BuiltInContent.Find<Sprite>(picture);

    /// <summary>A picture that keeps its ratio inside a square and lets touches through.</summary>
    public static UiImage Icon(
        this UiBuilder ui, SceneObject parent, string name, string picture, float size = 96, Vector2? at = null)
    {
        UiImage icon = ui.Image(parent, name, Find(picture), new Vector2(size), at);
        icon.KeepsRatio = true;
        icon.CatchesPointer = false;
        return icon;
    }

    /// <summary>
    /// A piece that stretches. Its visible body fills the rectangle; its shadow lies outside. Where the rectangle is smaller than
    /// the piece was drawn, the borders shrink with it.
    /// </summary>
    public static UiImage Piece(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string picture,
        Vector2? size = null,
        Vector2? at = null,
        float? scale = null)
    {
        UiImage piece = ui.Image(parent, name, Find(picture), size, at);
        piece.Mode = ImageMode.Sliced;
        piece.BorderScale = scale ?? FittingScale(piece.Sprite, size);
        return piece;
    }

    private static float FittingScale(Sprite? sprite, Vector2? size)
    {
        if (sprite is null || size is not { } room)
            return 1;

        Edges pad = sprite.Pad;
        Vector2 body = sprite.Size - new Vector2(pad.Left + pad.Right, pad.Top + pad.Bottom);
        return Math.Min(1, Math.Min(room.X / body.X, room.Y / body.Y));
    }
}
