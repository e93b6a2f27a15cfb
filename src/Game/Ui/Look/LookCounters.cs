/*
 * Assembles framed numbers and pictures from stretched pieces, icons and texts. Each method
 * creates an object or a piece as the root, hangs the parts on it and returns the text, the face
 * picture or the bar component rather than the root. Places count from the middle of the parent,
 * so much of the arithmetic turns widths into offsets from there. PlayerAvatar relies on the
 * nesting, since it reaches the avatar's root through the parent of the returned face.
 */
using System.Numerics;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Look;

/// <summary>Builds counters, badges and other framed numbers.</summary>
public static class LookCounters
{
    private const float BarNaturalHeight = 64;
    private const float BarInset = 9;

    /// <summary>A counter with its picture on the left and, where more can be had, a plus on the right.</summary>
    public static UiText Capsule(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string icon,
        string value = "0",
        float width = 224,
        Vector2? at = null,
        bool hasPlus = false)
    {
        const float height = 98;
        const float iconReach = 30;
        float plusRoom = hasPlus ? 52 : 0;
        SceneObject capsule = ui.Object(parent, name, new Vector2(width, height), at);
        // The plate is shorter by iconReach and moves right by half of that, so its right end
        // stays on the capsule's edge while the icon stands out on the left. At width 224 the
        // plate runs from -82 to 112.
        var body = new Vector2(width - iconReach, 76);
        ui.Piece(capsule, "Ground", "capsule", body, new Vector2(iconReach / 2, 0), 0.95f);
        // A plus takes its room from the width and half of it from the centre, which moves the
        // right end alone. At width 224 the text runs from -21 to 97 without a plus and from -21
        // to 45 with one.
        var room = new Vector2(width - height - plusRoom - 8, body.Y);
        UiText text = ui.Value(capsule, "Value", value, TextStyle.Counter, room, new Vector2((height - plusRoom - 22) / 2, 0));
        ui.Icon(capsule, "Icon", icon, 96, new Vector2(46 - (width / 2), 1));
        if (hasPlus)
            ui.IconButton(capsule, "Plus", "plus", 78, new Vector2((width / 2) - 26, 0));

        return text;
    }

    /// <summary>A red circle with a number that calls for attention.</summary>
    public static UiText Badge(
        this UiBuilder ui, SceneObject parent, string name, string count = "", float size = 58, Vector2? at = null)
    {
        // The explicit scale replaces the fitting one of Piece, which stops at 1, so the borders
        // also grow when size exceeds 62.
        UiImage badge = ui.Piece(parent, name, "badge", new Vector2(size), at, size / 62);
        // Icon turns this off by itself but Piece does not; without it the badge would take
        // touches meant for what it lies on.
        badge.CatchesPointer = false;
        TextStyle style = TextStyle.Badge with { Size = size * 0.56f };
        return ui.Value(badge.SceneObject, "Count", count, style, new Vector2(size * 0.8f, size), new Vector2(0, size * 0.01f));
    }

    /// <summary>A small red plate, such as "Best value".</summary>
    public static UiText Tag(
        this UiBuilder ui, SceneObject parent, string name, string textId, float width = 148, Vector2? at = null)
    {
        const float height = 62;
        UiImage tag = ui.Piece(parent, name, "tag", new Vector2(width, height), at);
        tag.CatchesPointer = false;
        TextStyle style = TextStyle.Badge with { Size = 34 };
        return ui.Label(tag.SceneObject, "Text", textId, style, new Vector2(width - 24, height));
    }

    /// <summary>A bar that shows a share from 0 to 1, with a text on it.</summary>
    public static ProgressBar Bar(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        float width,
        Vector2? at = null,
        float height = 62,
        float share = 0,
        string text = "")
    {
        float scale = height / BarNaturalHeight;
        UiImage ground = ui.Piece(parent, name, "bar", new Vector2(width, height), at, scale);
        ground.CatchesPointer = false;
        // The inset shrinks with the borders: at height 62 the scale is about 0.97, which leaves a
        // track about 44.6 high.
        Vector2 room = new Vector2(width, height) - new Vector2(BarInset * scale * 2);
        SceneObject track = ui.Object(ground.SceneObject, "Track", room);
        SceneObject reach = ui.Object(track, "Reach", room with { X = room.X * share });
        var thumb = (UiRect)reach.Transform;
        // Pinned to the middle of the track's left edge, so that a change of width moves the right
        // end alone.
        thumb.AnchorMin = thumb.AnchorMax = thumb.Pivot = new Vector2(0, 0.5f);
        // The fill never gets narrower than it is high, which keeps its end caps whole at small
        // shares. At width 300 and share 0.1 the reach is about 28 wide, but the fill about 45.
        UiImage fill = ui.Piece(reach, "Fill", "bar-fill", room with { X = Math.Max(room.Y, room.X * share) }, scale: scale);
        fill.CatchesPointer = false;
        fill.Rect.AnchorMin = fill.Rect.AnchorMax = fill.Rect.Pivot = new Vector2(0, 0.5f);
        reach.Add<BarFill>(filled => filled._fill = fill);
        TextStyle style = TextStyle.Counter with { Size = Math.Clamp(height * 0.6f, 30, 38) };
        ui.Value(ground.SceneObject, "Text", text, style, new Vector2(width - 40, height));
        return ground.SceneObject.Add<ProgressBar>(bar =>
        {
            bar._selfTransform = (UiRect)track.Transform;
            bar._thumbHolderTransform = thumb;
        });
    }

    /// <summary>Adds a reward on a shaded plate, for use over pictures.</summary>
    public static UiText Chip(
        this UiBuilder ui, SceneObject parent, string name, string icon, string amount, Vector2 size, Vector2? at = null)
    {
        SceneObject chip = ui.Object(parent, name, size, at);
        // The ground is a plain colour without a picture, so the rounded corners come from this
        // clip.
        chip.Add<UiClip>(clip => clip.Radius = 24);
        chip.Add<UiImage>(ground => (ground.Color, ground.CatchesPointer) = (LookColors.Shade, false));
        float iconSize = size.Y * 0.78f;
        ui.Icon(chip, "Icon", icon, iconSize, new Vector2(((iconSize - size.X) / 2) + 14, 0));
        // The 34 units are gaps: 14 left of the icon, 12 between icon and text, and 8 at the right
        // end. For a size of 300 by 100 the icon runs from -136 to -58 and the text from -46 to
        // 142.
        float room = size.X - iconSize - 34;
        TextStyle style = TextStyle.Counter with { Size = size.Y * 0.52f, Edge = LookColors.ShadeEdge, Foot = null };
        var place = new Vector2(((size.X - room) / 2) - 8, 0);
        return ui.Value(chip, "Amount", amount, style, size with { X = room }, place, TextAlignment.MiddleLeft);
    }

    /// <summary>A player's picture in its frame.</summary>
    public static UiImage Avatar(
        this UiBuilder ui, SceneObject parent, string name, string picture = "avatar-1", float size = 112, Vector2? at = null)
    {
        SceneObject avatar = ui.Object(parent, name, new Vector2(size), at);
        UiImage face = ui.Icon(avatar, "Face", picture, size * 0.88f, new Vector2(0, size * 0.01f));
        // Added after the face so that it lies over the picture's edge.
        ui.Piece(avatar, "Frame", "frame-avatar", new Vector2(size, size * 1.015f), scale: size / 132).CatchesPointer = false;
        return face;
    }

    /// <summary>A picture with an amount beside it, as rewards are listed on paper.</summary>
    public static UiText Reward(
        this UiBuilder ui, SceneObject parent, string name, string icon, string amount, float size = 104, Vector2? at = null)
    {
        const float spacing = 16;
        SceneObject reward = ui.Object(parent, name, new Vector2(size * 2.4f, size), at);
        reward.Add<UiRow>(row => (row.Spacing, row.Alignment) = (spacing, Alignment.MiddleCenter));
        // The row places both children, so neither gets a position here; KeepSize holds the icon
        // to its square.
        ui.Icon(reward, "Icon", icon, size).SceneObject.KeepSize(size);
        return ui.Value(reward, "Amount", amount, TextStyle.Amount, new Vector2(size));
    }
}
