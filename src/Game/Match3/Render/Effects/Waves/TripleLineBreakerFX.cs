using Engine.Clips;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>A bomb and a line breaker melt into one piece that shoots along three rows and three columns.</summary>
public sealed class TripleLineBreakerFX : ActivePoolItem
{
    [Authored]
    internal BombRenderer? _bombIcon;

    [Authored]
    internal LineBreakerRenderer? _lineBreakerIcon;

    private Animator? _animation;

    public void Init(M3Settings settings, TileSpeciality lineBreakerSpeciality)
    {
        if (_lineBreakerIcon is null)
            return;

        _lineBreakerIcon.SetupBreakers(lineBreakerSpeciality);

        // On the board, the layer turns the picture.
        _lineBreakerIcon.Transform.LocalAngle = lineBreakerSpeciality == TileSpeciality.ColumnBreaker ? 90 : 0;
    }

    public override void OnRelease()
    {
        base.OnRelease();
        if (!_initialized)
            _animation?.Rebind();
    }

    protected override void OnCreated() => _animation = SceneObject.Get<Animator>();
}
