using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Meta.Episodes;

namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Sweeps a clip mask over the pictures below it, and lends them a material meanwhile.</summary>
/// <remarks>When the mask's object is hidden or destroyed, the effect is undone: no object comes back half shown.</remarks>
public abstract class BaseEffectActionNode : FlowInActionNode
{
    public const string ClipRect = nameof(ClipRect);

    private const string RemoveInitialAlpha = "_RemoveInitialAlpha";

    /// <summary>The graphics whose material was replaced, each with the material it had before.</summary>
    private readonly Dictionary<UiGraphic, DrawEffect?> _materials = [];

    private UiClip? _mask;
    private Tween? _activeTween;
    private CancellationTokenRegistration _maskDisabled;

    protected BaseEffectActionNode() => AddInput(ClipRect);

    protected static float HeightOf(UiClip mask) => mask.Rect.Size.Y;

    /// <summary>Undoes the effect before and enables the mask. Returns false when the mask is not to be seen.</summary>
    protected bool TryBegin(UiClip mask)
    {
        OnCanceled();
        if (!mask.SceneObject.ActiveInHierarchy)
            return false;

        _mask = mask;
        mask.Enabled = true;
        _maskDisabled = mask.ActiveToken.Register(OnCanceled);
        return true;
    }

    /// <summary>Calls <paramref name="step"/> with a progress from 0 to 1, and gives the materials back at the end.</summary>
    protected Tween Sweep(float seconds, Action<float> step)
    {
        step(0);
        return _activeTween = Tweens.Value(0, 1, seconds, step).WhenDone(RestoreMaterials);
    }

    /// <summary>Gives the material to the topmost figures and images below <paramref name="parent"/>.</summary>
    protected void ApplyMaterial(Transform parent, DrawEffect? effectMaterial, ActionGraphContext context)
    {
        if (effectMaterial is null)
            return;

        foreach (Transform child in parent.Children)
        {
            if (child.SceneObject.Get<SkeletonView>() is { Enabled: true } figure)
            {
                DrawEffect copy = effectMaterial.Copy();
                copy[RemoveInitialAlpha] = Vector4.UnitX;
                TryAddMaterial(figure, copy, context);
            }
            else if (child.SceneObject.Get<UiImage>() is { Enabled: true } image)
            {
                TryAddMaterial(image, effectMaterial, context);
            }
            else
            {
                ApplyMaterial(child, effectMaterial, context);
            }
        }
    }

    protected override void OnCanceled()
    {
        _maskDisabled.Unregister();
        _activeTween?.Stop();
        _activeTween = null;
        RestoreMaterials();
        if (_mask.OrNull() is { } mask)
        {
            mask.Insets = mask.Insets with { Top = 0, Bottom = 0 };
            mask.Enabled = false;
        }

        _mask = null;
    }

    private static void LogDuplicatedMaterialError(UiGraphic component, ActionGraphContext context)
    {
        string? scene = context.Resolve<IEpisodicScenesManager>().UICurrentSceneUid;
        QzvDebug.LogError(LogCat.Graph, $"Trying to apply intro/outro effect material to {component.Name} in {scene} twice");
    }

    private void TryAddMaterial(UiGraphic component, DrawEffect material, ActionGraphContext context)
    {
        if (_materials.TryAdd(component, component.Effect))
            component.Effect = material;
        else
            LogDuplicatedMaterialError(component, context);
    }

    private void RestoreMaterials()
    {
        foreach ((UiGraphic graphic, DrawEffect? material) in _materials)
            graphic.Effect = material;
        _materials.Clear();
    }
}
