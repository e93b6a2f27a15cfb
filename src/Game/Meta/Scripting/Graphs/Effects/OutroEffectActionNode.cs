using Engine.Motion;
using Tilewind.Meta.Scripting.Scenes;

namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Hides what is below a clip mask from the bottom up, and holds its flow until then.</summary>
public sealed class OutroEffectActionNode : BaseEffectActionNode
{
    public OutroEffectActionNode() => AddInput(nameof(Duration), ConnectionKind.Multiple);

    /// <summary>In seconds. The input of this name is not read.</summary>
    [Authored]
    public float Duration { get; set; } = 0.4f;

    protected override async Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (this.ReadInput<UiClip>(ClipRect).OrNull() is not { } mask || !TryBegin(mask))
            return;

        ApplyMaterial(mask.Transform, EpisodeSceneResourceManager.Instance?.SceneTaskOutro, graphContext);
        Tween hiding = Sweep(Duration, progress => SetMaskRectBottom(mask, ((2 * progress) - 1) * HeightOf(mask)));
        await hiding.WithEase(Ease.OutSine).Ended(cancellationToken);
    }

    private static void SetMaskRectBottom(UiClip mask, float bottom) =>
        mask.Insets = mask.Insets with { Top = 0, Bottom = bottom };
}
