/*
 * Groups the match-3 services of one level screen, so that its levels share the same instances.
 * Constructing the object creates them all at once, in the order written, and the properties have
 * no setters, so none is replaced later. The two perimeter renderers are the exception: they are
 * looked up in the screen's hierarchy, which therefore has to be built first.
 */
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Levels.Play;

/// <summary>The services that a level screen creates for its levels. They live until its context is released.</summary>
internal sealed class LevelServices(SceneObject levelScreen)
{
    /// <summary>
    /// Nothing is passed between the services here; each is constructed without arguments.
    /// </summary>
    public Match3LevelContext ScreenContext { get; } = new();

    public RendererContainers RendererContainers { get; } = new();

    public GoalsSystem GoalsSystem { get; } = new();

    public M3SpawnSystem SpawnSystem { get; } = new();

    public Match3SimulationPlayer SimulationPlayer { get; } = new();

    public TileTickPlayer TileTickPlayer { get; } = new();

    public CellController CellController { get; } = new();

    public TileController TileController { get; } = new();

    public TileRevealer TileRevealer { get; } = new();

    public GoalViewHelper GoalViewHelper { get; } = new();

    public HintSystem HintSystem { get; } = new();

    public HighlightSystem HighlightSystem { get; } = new();

    public SuperBoostSystem SuperBoostSystem { get; } = new();

    public Match3SpecialVoiceoversPlayer SpecialVoiceoversPlayer { get; } = new();

    public AutoBoosterInputFactory AutoBoosterInputFactory { get; } = new();

    public ExtraBoostersHelper ExtraBoostersHelper { get; } = new();

    /// <summary>
    /// The search includes inactive objects, so a renderer that starts hidden is found too. The !
    /// only silences the nullable warning: a screen without this component leaves null here.
    /// </summary>
    public PerimeterRenderer PerimeterRenderer { get; } =
        levelScreen.GetInChildren<PerimeterRenderer>(includeInactive: true)!;

    public HintPerimeterRenderer HintPerimeterRenderer { get; } =
        levelScreen.GetInChildren<HintPerimeterRenderer>(includeInactive: true)!;
}
