using System.Numerics;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>Builds the pictures of info modals. They lie over the modal's own sky and sea.</summary>
public static class InfoPictures
{
    /// <summary>The picture area of the info modal.</summary>
    public static readonly Vector2 Size = new(832, 500);

    /// <summary>A content template that shows one picture in the rays, with up to two smaller ones beside it.</summary>
    public static SceneObject Of(string picture, string? left = null, string? right = null)
    {
        var ui = new UiBuilder();
        SceneObject stage = ui.InfoStage();
        if (left is not null)
            ui.Icon(stage, "Left", left, 220, new(-270, -70));

        if (right is not null)
            ui.Icon(stage, "Right", right, 220, new(270, -70));

        ui.Floating(stage, "Picture", picture, 340, new(0, 20));
        return stage;
    }

    /// <summary>The root of a content template with turning rays, to which a feature adds its own parts and components.</summary>
    public static SceneObject InfoStage(this UiBuilder ui, Vector2? raysAt = null)
    {
        SceneObject stage = ui.Root("InfoPicture", Size);
        ui.Rays(stage, 1000, raysAt);
        return stage;
    }

    /// <summary>A framed sky with turning rays, for a modal of its own. Returns the clipped window to put pictures in.</summary>
    public static SceneObject SunnyWindow(this UiBuilder ui, SceneObject parent, Vector2 size, Vector2 at)
    {
        SceneObject window = ui.Object(parent, "Window", size, at);
        window.Add<UiClip>(static clip => clip.Radius = 38);
        ui.Image(window, "Ground", LookPictures.Find("info-sky"));
        ui.Rays(window, 1000);
        ui.Piece(parent, "Border", "info-border", size + new Vector2(8), at, scale: 1).CatchesPointer = false;
        return window;
    }

    /// <summary>Rays that turn slowly behind something precious.</summary>
    public static UiImage Rays(this UiBuilder ui, SceneObject parent, float size, Vector2? at = null)
    {
        UiImage rays = ui.Icon(parent, "Rays", "rays", size, at);
        rays.SceneObject.Add<TurningWheel>(static turn => turn._secondsPerTurn = 40);
        return rays;
    }

    /// <summary>A picture that bobs gently.</summary>
    public static UiImage Floating(this UiBuilder ui, SceneObject parent, string name, string picture, float size, Vector2 at)
    {
        UiImage icon = ui.Icon(parent, name, picture, size, at);
        icon.SceneObject.Add<YoyoAnimator>(static bob => (bob._distance, bob._duration) = (14, 1.4f));
        return icon;
    }

    /// <summary>A veil with a turning pinwheel that covers the paper of a panel and catches its touches.</summary>
    internal static SceneObject LoadingCover(this UiBuilder ui, SceneObject panel)
    {
        UiImage veil = ui.Image(panel, "Loading", null);
        veil.Rect.Fill(30, 36, 30, 30);
        veil.Color = Tint.Parse("FFFAF0").WithAlpha(0.7f);
        ui.Icon(veil.SceneObject, "Wheel", "pinwheel", 160).SceneObject.Add<TurningWheel>();
        return veil.SceneObject;
    }
}
