using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>Marks a cell that something will hit, until the hit arrives or the marker times out.</summary>
/// <param name="lifeTime">In seconds; with 0 or less it stays until it is deleted.</param>
/// <param name="afterDeleted">Called once with the cell.</param>
public sealed class TargetMarker(
    int id,
    BoardObjectKind kind,
    int effectId,
    Coords coords,
    float lifeTime = 0,
    Action<Coords>? afterDeleted = null)
    : BoardObjectBase(id, kind, effectId, coords.ToEngineVector2())
{
    private float _timer = lifeTime;
    private Action<Coords>? _afterDeleted = afterDeleted;

    /// <summary>
    /// Whether the marker blocks falling tiles. It does so on the path of a usable booster and on a closed cell.
    /// </summary>
    public override bool CanBlockRect =>
        Kind is BoardObjectKind.StaticInvisibleOccupier or BoardObjectKind.DirectionalBoosterTarget;

    public override Coords Coords => coords;

    /// <summary>Starts a bolt's timer, which runs only once the hit on its cell waits for it.</summary>
    public bool WaitConditionStarted { get; private set; } = kind != BoardObjectKind.BoltTarget;

    public override void NoticeWaiting() => WaitConditionStarted = true;

    public override void AfterDeleted(PlaySimulationActionProxy proxy)
    {
        Action<Coords>? call = _afterDeleted;
        _afterDeleted = null;
        call?.Invoke(coords);
    }

    protected override void Update(float deltaTime, PlaySimulationActionProxy proxy)
    {
        if (_timer <= 0 || !WaitConditionStarted)
            return;

        _timer -= deltaTime;
        if (_timer <= 0)
            Delete(proxy);
    }
}
