using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>An object that exists only during the playback of a move. It lives until it is deleted.</summary>
public abstract class BoardObjectBase(int id, BoardObjectKind kind, int effectId, Vector2 position) : IBoardObject
{
    public int Id { get; } = id;

    public BoardObjectKind Kind { get; } = kind;

    public int EffectId { get; } = effectId;

    public Vector2 StartPosition { get; } = position;

    public Vector2 Position { get; protected set; } = position;

    public virtual Coords Coords => new(Position);

    public bool Deleted { get; private set; }

    public virtual bool CanBlockRect => false;

    /// <summary>Advances the object by one fixed step.</summary>
    public void Tick(float deltaTime, PlaySimulationActionProxy proxy)
    {
        if (Deleted)
            return;

        Update(deltaTime, proxy);
        if (!Deleted)
            UpdateView(proxy, isSpawnView: false);
    }

    /// <summary>Removes the view at once. The consequences of the object's end follow in the next fixed step.</summary>
    public void Delete(PlaySimulationActionProxy proxy)
    {
        Deleted = true;
        ReleaseView(proxy);
    }

    public virtual bool OverlappedOrPassed(Coords coords, PlaySimulationActionProxy proxy) => false;

    public virtual void NoticeWaiting()
    {
    }

    public virtual void SpawnView(RendererContainers containers)
    {
    }

    public virtual void UpdateView(PlaySimulationActionProxy proxy, bool isSpawnView)
    {
    }

    public virtual void AfterDeleted(PlaySimulationActionProxy proxy)
    {
    }

    protected virtual void Update(float deltaTime, PlaySimulationActionProxy proxy)
    {
    }

    protected virtual void ReleaseView(PlaySimulationActionProxy proxy)
    {
    }
}
