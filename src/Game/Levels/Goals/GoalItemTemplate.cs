using System.Numerics;
using Engine.Particles;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Goals;

[Template(Name)]
internal static class GoalItemTemplate
{
    public const string Name = "GoalResourceItem";

    private const float Size = 116;

    private static readonly TextStyle s_amount = TextStyle.Counter with
    {
        Size = 52,
        Edge = LookColors.GoldEdge,
        EdgeWidth = 7,
        Drop = 4,
    };

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new Vector2(Size));
        root.KeepSize(Size);
        SceneObject content = ui.Object(root, "Content", new Vector2(Size));
        SceneObject pulse = ui.Object(content, "Pulse", new Vector2(Size));
        UiImage icon = ui.Icon(pulse, "Icon", "", Size);
        UiText amount = ui.Value(pulse, "Amount", "", s_amount, new(96, 64), new(26, -42));
        UiImage check = ui.Icon(pulse, "Check", "check", 64, new(34, -38));
        ParticleEffect hit = ui.Object(content, "Hit", new Vector2(Size)).Add<ParticleEffect>(static effect =>
        {
            effect.PlaysWhenShown = false;
            effect.Recipe = MakeHit();
        });
        root.Add<GoalResourceItem>(item =>
        {
            item._icon = icon;
            item._amount = amount;
            item._checkItem = check.SceneObject;
            item._hitParticleSystem = hit;
            item._highlightHolder = icon.Transform;
            item._collectFeedbackAnchor = pulse.Transform;
            item._collectFeedbackScaleX = Curve.Lines((0, 1), (0.25f, 1.2f), (0.6f, 0.94f), (1, 1));
            item._collectFeedbackScaleY = Curve.Lines((0, 1), (0.25f, 0.86f), (0.6f, 1.1f), (1, 1));
        });
        return root;
    }

    private static ParticleRecipe MakeHit() => new()
    {
        Pictures = LookPictures.Find("sparkle") is { } spark ? [spark] : [],
        Colors = [Tint.White, LookColors.BrassLight],
        Burst = 8,
        Seconds = 0.1f,
        Life = (0.3f, 0.5f),
        Size = (18, 38),
        Speed = (110, 240),
        Drag = 0.8f,
        Additive = true,
    };
}
