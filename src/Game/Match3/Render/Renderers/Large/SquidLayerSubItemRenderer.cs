/*
 * Plays the squid's skeleton clips as an endless chain. PlayAppear and PlayHitReaction start a
 * clip and queue idles behind it, and QueueLongIdle hooks the end of the long idle to PlayIdle,
 * which begins the next round. ResetToDefault clears the clips and hides the skeleton until
 * PlayAppear or PlayPreview shows it again.
 */
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>Draws the squid itself, which alternates between two sad idle animations.</summary>
public sealed class SquidLayerSubItemRenderer : QzvComponent
{
    private const int FewestIdles = 2;
    private const int MostIdles = 4;

    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal string _idleAnim1 = "idle_1_Sad";

    [Authored]
    internal string _idleAnim2 = "idle_2_VerySad";

    [Authored]
    internal string _matchAnim = "Match";

    [Authored]
    internal string _appearAnim = "appear";

    [Authored]
    internal string _previewAnim = "preview";

    public void Setup(TileKinds color) => _skeleton?.SetSkin(color.GetSkinColor());

    public void ResetToDefault()
    {
        _skeleton?.ClearClips();
        _skeleton?.ShowAtRest();
        _skeleton?.SceneObject.SetActive(false);
    }

    public void PlayAppear()
    {
        _skeleton?.SceneObject.SetActive(true);
        _skeleton?.Play(_appearAnim);
        // Queues behind the appear clip; passing false would clear that clip before it is seen.
        PlayIdle(asContinue: true);
    }

    public void PlayIdle(bool asContinue)
    {
        if (!asContinue)
            _skeleton?.ClearClips();

        // The upper bound is exclusive, hence the + 1: two, three or four short idles come before
        // the long one.
        for (int left = ShowRandom.Between(FewestIdles, MostIdles + 1); left > 0; left--)
            _skeleton?.Queue(_idleAnim1, loops: false);

        QueueLongIdle();
    }

    public void PlayHitReaction()
    {
        _skeleton?.Play(_matchAnim);
        QueueLongIdle();
    }

    public void PlayPreview()
    {
        _skeleton?.SceneObject.SetActive(true);
        _skeleton?.Play(_previewAnim, loops: true);
    }

    private void QueueLongIdle()
    {
        // Only this last clip carries the callback, so the next round starts after the whole queue
        // has played.
        if (_skeleton?.Queue(_idleAnim2, loops: false) is { } run)
            run.Completed = _ => PlayIdle(asContinue: false);
    }
}
