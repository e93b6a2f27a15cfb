using System.Numerics;
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Render;

public interface ITileView
{
    Coords Coords { get; }

    Vector3 LocalPosition { get; }

    Transform Transform { get; }

    ITileMotionController TileMotionController { get; }

    ITileAnimator Animator { get; }

    /// <summary>Whether the view still fades in while it falls onto the board.</summary>
    bool FadeInModeActive { get; }

    void UpdateView(Cell? cell, Tile tile, Coords coords, bool force, bool isVisible, bool isReveal = false);

    void Hide();

    void SetAlpha(float alpha);

    void ResetScale();

    void ActivateFadeIn(float startY, float endY);

    void MoveLayersOnTop();

    void MoveLayersToBottom();

    void AddToSortOrder(int increment);

    void RemoveFromSortOrder();

    void MoveToBoostFormationContainerForIntro();

    Tween ShrinkScaleTo(float duration, float targetScale, Curve curve);

    /// <summary>Moves along the path, or straight; the callback runs at the end, however it comes.</summary>
    Tween TweenLocalPosition(Coords from, Coords to, float duration, List<Vector3>? path, Curve? curve, Action? callback);

    Tween TweenAddRotation(float degrees, float duration);

    void FadeInAppear(float startScale, float duration, float alphaFadeTime, Curve scaleCurve);

    /// <summary>Flies the view from its current position to a target, following the given object.</summary>
    void SpawnFromPosition(Vector3 endPosition, float duration, FollowingTransform? pathToFollow, float trailLifeTime);

    void AnimateLayerViews(Coords coords, TileLayerViewAnims animation, TileLayerViewAnimParams parameters);

    void TriggerSwapAnimation();

    void TriggerFormationIntroAnimation();

    void TriggerBoltComboAnimation();

    void TriggerShelfItemShake();

    /// <summary>Makes a skunk spray a cell. Returns false, doing nothing, when the view has no skunk.</summary>
    bool TriggerSkunkHitTileAtPos(Coords target, Action onDone);

    /// <summary>Shows the layers that stay hidden until their tile has arrived.</summary>
    void CustomAnimatedAppear();

    void TriggerGondolaMovement(GondolaRide ride, Action onDone);

    /// <summary>Shakes the view together with the others of its group.</summary>
    void ShakeWithSiblings();
}
