using Tilewind.Meta.GameEvents;

namespace Tilewind.Match3.Render.Renderers.Labels;

/// <summary>Marks a tile that counts for the running timed event.</summary>
public sealed class GameEventLabelLayerRenderer : TileLayerRendererBase
{
    private IGameEventIcon? _icon;

    public void OnSpawn()
    {
        _icon ??= SceneObject.GetInChildren<IGameEventIcon>(includeInactive: true);
        if (_icon is null)
            return;

        _icon.Refresh();
        _icon.SceneObject.SetActive(_icon.HasSprite);
    }
}
