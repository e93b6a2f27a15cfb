using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Switches a firework of several figures on and off.</summary>
public sealed class FireworkController : QzvComponent
{
    [Authored]
    internal SceneObject _rootGO = null!;

    [Authored]
    internal SkeletonView[] _fireworks = [];

    /// <summary>Starts every figure from its beginning.</summary>
    public void ShowFirework()
    {
        _rootGO.SetActive(true);
        foreach (SkeletonView firework in _fireworks)
            firework.Play(firework.StartClip, loops: true);
    }

    public void HideFirework() => _rootGO.SetActive(false);
}
