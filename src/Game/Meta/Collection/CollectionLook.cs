using System.Numerics;
using Engine.Particles;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection;

/// <summary>Builds the parts that several templates of the collection share.</summary>
internal static class CollectionLook
{
    /// <summary>Grows from nothing, a little too far, and settles.</summary>
    public static readonly Curve Pop = Curve.Lines((0, 0), (0.6f, 1.15f), (1, 1));

    private static readonly Tint[] s_sparkColors = [Tint.White, LookColors.Brass, LookColors.BrassLight];

    /// <summary>A set's reward: its one item with the amount, or a gift box for several.</summary>
    public static GenericRewardComponent SetReward(this UiBuilder ui, SceneObject parent, float size, Vector2 at)
    {
        SceneObject reward = ui.Object(parent, "Reward", new(size), at);
        UiImage icon = ui.Icon(reward, "Icon", "gift", size);
        UiText amount = ui.Value(reward, "Amount", "", TextStyle.Counter, new(size * 1.4f, 56), new(0, -size * 0.4f));
        return reward.Add<GenericRewardComponent>(added =>
            (added._rewardIcon, added._rewardAmount, added._textHolder, added._multipleRewardsIcon) =
            (icon, amount, amount.SceneObject, icon.Sprite));
    }

    /// <summary>A bar with a label of the form "3/9".</summary>
    public static (ProgressBar Bar, UiText Label) CountingBar(
        this UiBuilder ui, SceneObject parent, string name, float width, Vector2 at)
    {
        ProgressBar bar = ui.Bar(parent, name, width, at);
        return (bar, ui.Value(bar.SceneObject, "Count", "0/0", TextStyle.Counter with { Size = 36 }, new(width - 40, 56)));
    }

    /// <summary>Makes an object answer taps over its whole rectangle.</summary>
    public static UiButton Tappable(this SceneObject part)
    {
        UiImage area = new UiBuilder().TouchArea(part);
        return part.Add<UiButton>(button => button.Face = area);
    }

    /// <summary>A hidden burst of sparks.</summary>
    public static ParticleEffect Burst(this UiBuilder ui, SceneObject parent, string name, float speed) =>
        ui.Sparks(parent, name, new ParticleRecipe { Burst = 22, Seconds = 0.7f, Speed = (speed / 2, speed), Drag = 3 });

    /// <summary>Hidden sparks that come steadily, and with <paramref name="isTrail"/> stay behind a moving object.</summary>
    public static ParticleEffect Glitter(this UiBuilder ui, SceneObject parent, string name, float speed, bool isTrail = false) =>
        ui.Sparks(parent, name, new ParticleRecipe
        {
            PerSecond = isTrail ? 50 : 14,
            Loops = true,
            Speed = (speed / 2, speed),
            StaysInWorld = isTrail,
        });

    /// <summary>A dark backdrop with turning rays. It starts transparent and blocks taps.</summary>
    public static UiImage Scrim(this UiBuilder ui, SceneObject root, Vector2 raysAt)
    {
        UiImage scrim = ui.Image(root, "Scrim", sprite: null);
        scrim.Color = LookColors.FrameEdge.WithAlpha(0);
        UiGroup glow = ui.Object(scrim.SceneObject, "Glow", Vector2.Zero, raysAt).Add<UiGroup>();
        ui.Rays(glow.SceneObject, 1700).Alpha = 0.75f;
        ui.Sparkles(glow.SceneObject, 460);
        scrim.SceneObject.Add<ScrimGlow>(added => (added._scrim, added._glow) = (scrim, glow));
        return scrim;
    }

    /// <summary>The title of a full-screen announcement.</summary>
    public static Transform Banner(this UiBuilder ui, SceneObject root, string textId, float y)
    {
        UiImage ribbon = ui.Piece(root, "Title", "ribbon", new(872, 130), new(0, y), scale: 1);
        ribbon.CatchesPointer = false;
        ui.Label(ribbon.SceneObject, "Text", textId, TextStyle.Ribbon, new(790, 130), new(0, 7));
        return ribbon.Transform;
    }

    /// <summary>A close button over the whole screen, and the label that invites a tap.</summary>
    public static (UiButton Button, Transform Label) TapAnywhere(this UiBuilder ui, SceneObject root)
    {
        UiButton button = ui.TapToContinue(root);
        return (button, root.Transform.Find("Hint")!);
    }

    private static ParticleEffect Sparks(this UiBuilder ui, SceneObject parent, string name, ParticleRecipe recipe)
    {
        SceneObject holder = ui.Object(parent, name, Vector2.Zero);
        holder.SetActive(false);
        return holder.Add<ParticleEffect>(effect => effect.Recipe = recipe with
        {
            Pictures = [.. new[] { LookPictures.Find("collection-spark") }.OfType<Sprite>()],
            Colors = s_sparkColors,
            Size = (28, 60),
            Life = (0.4f, 0.7f),
            SizeOverLife = Curve.Lines((0, 1), (1, 0.2f)),
        });
    }
}
