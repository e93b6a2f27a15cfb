/*
 * Keeps one skeletal animal under the layer and plays its ducking and its return. Init copies the
 * template and remembers its place and scale. AnimateHide moves the animal out to the layer's
 * parent, plays PopIn and starts a timer; when that ends, Attach brings the animal back, restores
 * the remembered pose and plays PopOut. AnimateAppear cuts the wait short or, with no hiding under
 * way, attaches at once.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Renderers.Animals;

/// <summary>Draws an animal that ducks when its tile goes.</summary>
public sealed class AnimalLayerRenderer : TileLayerRendererBase, IPoolItem
{
    private const string Idle = "Idle";
    private const string Hidden = "Hidden";
    private const string PopIn = "PopIn";
    private const string PopOut = "PopOut";
    private const float HiddenSeconds = 1;

    // Below a frame with one pane the animal would look over its edge.
    private static readonly Vector2 s_placeBehindOnePane = new(0, -2.3f);

    /// <summary>The size in the help panel, as a share of the one on the board.</summary>
    [Authored]
    internal Vector3 _previewScale = Vector3.One;

    private SkeletalGraphicController? _skeletalGraphicController;
    private Tween? _hidingTweener;
    private Vector3 _defaultPosition;
    private Vector3 _defaultScale = Vector3.One;

    /// <summary>Puts an animal in; it is null when the level has none.</summary>
    public SceneObject? Init(SceneObject? animalTemplate)
    {
        // A second call replaces the animal, and a null template just removes the old one.
        _skeletalGraphicController.OrNull()?.SceneObject.Destroy();
        _skeletalGraphicController = null;
        if (animalTemplate is null)
            return null;

        SceneObject animal = Templates.Copy(animalTemplate, Transform, active: true);
        _skeletalGraphicController = animal.Get<SkeletalGraphicController>();
        _defaultPosition = animal.Transform.LocalPosition;
        _defaultScale = animal.Transform.LocalScale;
        return animal;
    }

    public void AnimateHide()
    {
        if (!SceneObject.ActiveInHierarchy || _skeletalGraphicController.OrNull() is not { } animal)
            return;

        // Drops the timer of an earlier hide, so two quick hides lead to one return, a full second
        // after the last.
        _hidingTweener?.Stop();
        // Under the layer's parent the animal no longer follows the layer itself, and keeping its
        // world place lets it duck where it stood.
        animal.Transform.SetParent(Transform.Parent, keepWorldPlace: true);
        animal.Transform.LocalScale = _defaultScale;
        animal.Transform.LocalRotation = Quaternion.Identity;
        animal.CurrentIdleAnimation = Hidden;
        animal.PlayAnimation(PopIn, loop: false);
        _hidingTweener = Rx.Invoke(HiddenSeconds, _ =>
        {
            _hidingTweener = null;
            AdjustPositionForOneFrameAnimal();
            Attach();
        });
    }

    public void AnimateAppear()
    {
        if (_hidingTweener is { Playing: true } hiding)
        {
            // The timer's callback already places and attaches the animal, so this returns rather
            // than attach it a second time.
            hiding.Finish();
            return;
        }

        Attach();
        AdjustPositionForOneFrameAnimal();
    }

    /// <summary>
    /// Moves the layer only if a frame is found under its parent and exactly one pane is active;
    /// with other counts the position stays as it is.
    /// </summary>
    public void AdjustPositionForOneFrameAnimal()
    {
        if (Transform.Parent?.SceneObject.GetInChildren<FrameLayerRenderer>() is not { } frame)
            return;

        // FrameTemplate gives its panes this tag. Panes that are switched off don't count.
        int panes = frame.Transform.Children.Count(static child =>
            child.SceneObject is { ActiveSelf: true, Tag: Layers.SheetTileLayerViewBase.SheetLayerTag });
        if (panes == 1)
            ((UiRect)Transform).AnchoredPosition = s_placeBehindOnePane;
    }

    public override void PlayPreview() => Transform.LocalScale *= _previewScale;

    public void OnInstantiate()
    {
    }

    public void OnSpawn()
    {
    }

    /// <summary>
    /// After AnimateHide the animal may still hang from the layer's parent; this takes it back, so
    /// that it goes to the pool with its layer.
    /// </summary>
    public void OnRelease() => _skeletalGraphicController.OrNull()?.Transform.SetParent(Transform, keepWorldPlace: false);

    private void Attach()
    {
        if (_skeletalGraphicController.OrNull() is not { } animal)
            return;

        animal.Transform.SetParent(Transform, keepWorldPlace: false);
        animal.Transform.LocalPosition = _defaultPosition;
        animal.Transform.LocalScale = _defaultScale;
        animal.Transform.LocalRotation = Quaternion.Identity;
        animal.CurrentIdleAnimation = Idle;
        animal.PlayAnimation(PopOut, loop: false);
    }
}
