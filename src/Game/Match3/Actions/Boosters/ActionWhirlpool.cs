/*
 * Creates a whirlpool target on each listed cell for each wave, with a lifetime that makes the
 * waves spread outward. InitialExecution plans everything in one pass: occupiers over the grid,
 * targets, a delayed ShowWave for each wave, and a voiceover at the end. The two bomb cells are
 * then released at once, so from there on the occupiers and targets carry the timing, not this
 * action.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Two colour bombs sweep the whole board in waves that spread from the first.</summary>
public sealed class ActionWhirlpool : Match3ActionBase
{
    /// <summary>The speed of the whirlpool's wave in cells per second.</summary>
    private const float WhirlpoolSpeed = 9;

    private readonly List<int> _whirlpoolIds;
    private readonly List<Coords> _coordsList;
    private readonly Coords _firstCoords;
    private readonly Coords _secondCoords;

    /// <param name="whirlpoolIds">One for each wave.</param>
    /// <param name="coordsList">The cells that every wave reaches.</param>
    public ActionWhirlpool(List<int> whirlpoolIds, List<Coords> coordsList, Coords firstCoords, Coords secondCoords)
    {
        _whirlpoolIds = whirlpoolIds;
        _coordsList = coordsList;
        _firstCoords = firstCoords;
        _secondCoords = secondCoords;
        AffectedCoords.Add(firstCoords);
        AffectedCoords.Add(secondCoords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        float stage = proxy.Settings.DiscoBallStageDelayWhileUsingSuperDiscoBall;
        // The occupiers cover all cells of the grid, not just _coordsList, for the stages of all
        // waves together: two waves of 0.5 s give 1 s.
        factory.CreateOccupiersOver(stage * _whirlpoolIds.Count, grid.Cells.ConvertAll(static cell => cell.Coords));

        float lastEnd = 0;
        for (int wave = 0; wave < _whirlpoolIds.Count; wave++)
        {
            float delay = stage * wave;
            foreach (Coords coords in _coordsList)
            {
                // The lifetime is the wave's start plus the travel time from the first bomb. With
                // a stage of 0.5 s, a cell 4.5 cells away gets 0.5 s in wave 0 and 1 s in wave 1.
                float lifeTime = delay + (coords.DistanceFrom(_firstCoords.ToEngineVector2()) / WhirlpoolSpeed);
                lastEnd = Math.Max(lastEnd, lifeTime);
                factory.CreateWhirlpoolTarget(_whirlpoolIds[wave], coords, lifeTime, afterDeleted: null);
            }

            FxType effect = wave == 0 ? FxType.Whirlpool : FxType.WhirlpoolSecondWave;
            proxy.Delay(delay, () => ShowWave(proxy, effect));
        }

        // By now lastEnd is the longest lifetime of all targets, so the voice comes when the last
        // one runs out; with no waves or cells it is 0.
        proxy.Delay(lastEnd, () => proxy.VoiceoverPlayer?.Play(M3SpecialVoiceovers.BoltBolt, skipText: false, out _));
        ReleaseAllCoords();
    }

    private void ShowWave(PlaySimulationActionProxy proxy, FxType effect)
    {
        AudioProxy.PlaySound("Whirlpool");
        proxy.FXRenderer.SpawnWhirlpool(_secondCoords, effect);
    }
}
