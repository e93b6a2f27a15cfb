using Engine.Clips;
using Tilewind.Match3.Render.Effects.Simple;

namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>An effect for an object that appears on the board or flies over it. It plays a start clip and then a loop.</summary>
public abstract class AppearEffect : ConfigurableEffectBase
{
    [Authored]
    internal SkeletonView? _sk;

    [Authored]
    internal string _animationStartName = "";

    [Authored]
    internal string _animationLoopName = "";

    /// <summary>The figure's skin for each skin number of the tile; empty where the figure has only one.</summary>
    [Authored]
    internal string[] _skinsNames = [];

    public override void OnSpawn()
    {
        base.OnSpawn();
        if (_animationStartName.Length > 0)
            _sk?.Play(_animationStartName);
        else
            _sk?.ClearClips();

        if (_animationLoopName.Length > 0)
            _sk?.Queue(_animationLoopName, loops: true);
    }

    public override void ApplyParameters(FxOptionalParameters parameters)
    {
        if (_skinsNames.Length == 0 || _sk is null)
            return;

        _sk.SetSkin(PickSkin(parameters.skin));
        _sk.ShowAtRest();
    }

    protected virtual string PickSkin(int skin) => _skinsNames[Math.Clamp(skin, 0, _skinsNames.Length - 1)];
}
