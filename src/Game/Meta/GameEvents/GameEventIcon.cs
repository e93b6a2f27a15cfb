using Tilewind.App.Contexts;
using Tilewind.Ui;

namespace Tilewind.Meta.GameEvents;

/// <summary>The picture of the running event; hidden while none is on.</summary>
public class GameEventIcon : ContextedUiBehaviour, IGameEventIcon
{
    [Authored]
    internal UiImage? _image;

    public UiImage? ImageRef => _image;

    public bool HasSprite => _image.OrNull()?.Sprite is not null;

    public void Refresh() => TryRefreshForGameEvent(null);

    /// <summary>Whether there is a picture to show.</summary>
    public bool TryRefreshForGameEvent(string? gameEventUid)
    {
        LazyInit();
        SceneObject.SetActive(false);
        return false;
    }

    /// <summary>Whether the event has something on the level, and a picture to show.</summary>
    public bool TryRefreshByLevel(string levelUid, bool isRetry) => TryRefreshForGameEvent(null);

    protected override void InitWithContextInternal(IContext context)
    {
    }
}
