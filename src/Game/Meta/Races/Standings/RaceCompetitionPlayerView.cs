using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Races.Standings;

/// <summary>
/// A row with a bar. The bar comes from the race's own look, and the row keeps one for each race that it has shown.
/// </summary>
public class RaceCompetitionPlayerView : RacerRowView
{
    /// <summary>The name of the bar's template in a <see cref="RaceEventVisualConfig"/>.</summary>
    public const string RaceProgressRenderer = "RaceProgressRenderer";

    [Authored]
    internal Transform _rectProgressRendererHolder = null!;

    private readonly Dictionary<string, IRacePlayerProgressRenderer> _progressRenderers = [];
    private IGameEventResourceManager _resourceManager = null!;

    /// <summary>Null before the first refresh, and if the race's look has no bar.</summary>
    protected IRacePlayerProgressRenderer? ProgressRenderer { get; private set; }

    public override void InitWithContext(IContext context)
    {
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        base.InitWithContext(context);
    }

    public virtual void Refresh(PlayerRowViewData row, int placeIndex, RaceCompetitionViewModel race)
    {
        ShowRacer(row);
        foreach (IRacePlayerProgressRenderer renderer in _progressRenderers.Values)
            renderer.IsShown = false;

        ProgressRenderer = GetOrCreateProgressRenderer(race.RaceEventUid);
        ProgressRenderer?.IsShown = true;
        ProgressRenderer?.Refresh(row, placeIndex, race.ScoreGoal, displayScores: true);
    }

    /// <returns>The tween that counts the score; null without a bar.</returns>
    public Tween? StartTransitionToActualState(PlayerRowViewData row, int placeIndex, int scoreGoal, Action onDone) =>
        ProgressRenderer?.StartTransitionToActualState(row, placeIndex, scoreGoal, onDone);

    public override void Hide()
    {
        ProgressRenderer?.Hide();
        base.Hide();
    }

    private IRacePlayerProgressRenderer? GetOrCreateProgressRenderer(string raceEventUid)
    {
        if (_progressRenderers.TryGetValue(raceEventUid, out IRacePlayerProgressRenderer? renderer))
            return renderer;

        RaceEventVisualConfig? look = RaceEventVisualConfig.Of(raceEventUid, _resourceManager);
        if (look?.FindTemplateByName(RaceProgressRenderer) is not { } template)
            return null;

        SceneObject bar = Templates.Copy(template, _rectProgressRendererHolder, active: true);
        return _progressRenderers[raceEventUid] = bar.Get<IRacePlayerProgressRenderer>()!;
    }
}
