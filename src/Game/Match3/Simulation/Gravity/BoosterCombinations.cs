/*
 * Picks the joint effect of two swapped boosters and builds its hits. CalculateSpecialMatch ranks
 * the two tiles, so that each pair needs just one case whichever way it was swapped, and hands
 * over to one method per kind of pair. Those methods add character animations and sounds to
 * context.Handler straight away, but return the hits as a Queue that the caller has to schedule.
 * Two pairs of names run through the code: someCell and otherCell follow the arguments, mainCell
 * and partnerCell follow the rank.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>What two boosters do that are swapped with each other.</summary>
internal static class BoosterCombinations
{
    /// <summary>Returns the hits of two swapped tiles that combine, or null if each acts on its own.</summary>
    public static Queue? CalculateSpecialMatch(
        SimulationContext context,
        HashSet<Tile> immuneTiles,
        Cell someCell,
        Cell otherCell)
    {
        if (someCell.Tile is not { } someTile || otherCell.Tile is not { } otherTile)
            return null;

        // True puts someCell in the lead. The cases below look at the leading tile first, so they
        // rely on this ranking: a bomb with a line breaker is found only if the bomb leads.
        bool isSomeLeading = TileSpecialityHelper.TileSpecialityComparison(someTile.Speciality, otherTile.Speciality);
        Cell mainCell = isSomeLeading ? someCell : otherCell;
        Cell partnerCell = isSomeLeading ? otherCell : someCell;
        TileSpeciality partner = partnerCell.Tile!.Speciality;

        // Pairs without a case, such as a line breaker with a plain tile, give null. A colour bomb
        // takes any partner here, and FireColorBomb decides whether that one combines.
        return mainCell.Tile!.Speciality switch
        {
            TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker when partner.IsLineBreaker() =>
                CrossLineBreakers(context, immuneTiles, someCell, otherCell),
            TileSpeciality.Bomb when partner.IsLineBreaker() =>
                CrossBombWithLineBreaker(context, immuneTiles, someCell, otherCell, partner),
            TileSpeciality.Bomb when partner == TileSpeciality.Bomb => CombineBombs(context, someCell, otherCell),
            TileSpeciality.ColorBomb => FireColorBomb(context, immuneTiles, mainCell, partnerCell, someCell, otherCell),
            TileSpeciality.Propeller when partner.IsLineBreaker() || partner == TileSpeciality.Bomb =>
                FlyPropellerWithBooster(context, immuneTiles, mainCell, partnerCell, otherCell, partner),
            TileSpeciality.Propeller when partner == TileSpeciality.Propeller =>
                FlyThreePropellers(context, immuneTiles, mainCell, partnerCell),
            _ => null,
        };
    }

    private static Queue CrossLineBreakers(SimulationContext context, HashSet<Tile> immuneTiles, Cell someCell, Cell otherCell)
    {
        Celebrate(context, Match3CharacterAnim.Celebration_03);
        // Here otherCell goes first and someCell second, the reverse of this method's own
        // parameters. Both line breakers give the same cross, so their directions are not passed
        // on.
        return SpecialTileSystem.PopCross(context, otherCell, someCell, immuneTiles);
    }

    private static Queue CrossBombWithLineBreaker(
        SimulationContext context,
        HashSet<Tile> immuneTiles,
        Cell someCell,
        Cell otherCell,
        TileSpeciality lineBreaker)
    {
        Celebrate(context, Match3CharacterAnim.Celebration_06);
        context.Handler.AddAction(new ActionPowerUpVoiceover());
        // The speciality of the line breaker goes along because, unlike in the plain cross, only
        // one of the two tiles is a line breaker and either cell may hold it.
        return SpecialTileSystem.PopTripleCross(context, otherCell, someCell, lineBreaker, immuneTiles);
    }

    private static Queue CombineBombs(SimulationContext context, Cell someCell, Cell otherCell)
    {
        Celebrate(context, Match3CharacterAnim.Celebration_04);
        context.Handler.AddAction(new ActionPowerUpVoiceover());
        context.Handler.AddAction(new ActionBombBombCombine(otherCell.Coords, someCell.Coords));

        // The blast is centred on otherCell. The named argument otherCell belongs to the called
        // method and receives this method's someCell.
        Queue queue = SpecialTileSystem.PopSquareClearer(
            context,
            otherCell,
            M3Constants.ExtendedBombRadius,
            otherCell: someCell);
        // Both bombs are used up by the one large blast, so each cell is cleared and kept busy in
        // the same queue.
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, someCell, busyTime: 1);
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, otherCell, busyTime: 1);
        return queue;
    }

    private static Queue? FireColorBomb(
        SimulationContext context,
        HashSet<Tile> immuneTiles,
        Cell mainCell,
        Cell partnerCell,
        Cell someCell,
        Cell otherCell)
    {
        // The partner decides what the colour bomb does: a plain tile gives its colour, a booster
        // is copied onto the tiles of a colour, and a second colour bomb takes the whole board.
        switch (partnerCell.Tile!.Speciality)
        {
            case TileSpeciality.None:
                // No character animation here: this is the normal use of a colour bomb, not a
                // union of two boosters.
                return RemoveColor(context, immuneTiles, mainCell, partnerCell.Tile.Kind);
            case TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker:
                Celebrate(context, Match3CharacterAnim.Celebration_07);
                return ChangeColorIntoBoosters(context, immuneTiles, mainCell, partnerCell);
            case TileSpeciality.Bomb or TileSpeciality.Propeller:
                Celebrate(context, Match3CharacterAnim.Celebration_08);
                return ChangeColorIntoBoosters(context, immuneTiles, mainCell, partnerCell);
            case TileSpeciality.ColorBomb:
                Celebrate(context, Match3CharacterAnim.Celebration_05);
                // Takes the cells in the order of the swap, while the whirlpool below takes them
                // by rank.
                context.Handler.AddAction(new ActionBoltBoltCombine(someCell.Coords, otherCell.Coords));
                context.Handler.AddAction(new ActionPowerUpVoiceover());
                return SpecialTileSystem.WhirlpoolAllTiles(context, mainCell, partnerCell);
            default:
                // Any other speciality does not combine, and null lets each tile act on its own.
                return null;
        }
    }

    private static Queue RemoveColor(SimulationContext context, HashSet<Tile> immuneTiles, Cell colorBombCell, TileKinds kind)
    {
        // The swapped colour must come first, ahead of the board's own ranking. With the list A,
        // B, C and the kind C the result is C, A, B. If the kind is not in the list, Remove does
        // nothing and Insert still puts it in front.
        List<TileKinds> kinds = context.Grid.GetTopTileKinds(checkIfColorBombTargetable: true);
        kinds.Remove(kind);
        kinds.Insert(0, kind);
        return SpecialTileSystem.RemoveAllColorTiles(context, colorBombCell, kinds, immuneTiles);
    }

    /// <summary>
    /// The swapped booster has no colour to offer, so the ranking of the grid is passed on
    /// unchanged, unlike in RemoveColor.
    /// </summary>
    private static Queue ChangeColorIntoBoosters(
        SimulationContext context,
        HashSet<Tile> immuneTiles,
        Cell colorBombCell,
        Cell boosterCell) =>
        SpecialTileSystem.ChangeAllColorTilesIntoAndHit(
            context,
            colorBombCell,
            boosterCell,
            context.Grid.GetTopTileKinds(checkIfColorBombTargetable: true),
            immuneTiles);

    private static Queue FlyPropellerWithBooster(
        SimulationContext context,
        HashSet<Tile> immuneTiles,
        Cell propellerCell,
        Cell boosterCell,
        Cell targetCell,
        TileSpeciality booster)
    {
        Queue queue = new("Propeller+Boost");
        // Both tiles are cleared before the small cross is appended, as they leave the board
        // together: the propeller carries the booster away.
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, propellerCell, busyTime: 1);
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, boosterCell, busyTime: 1);
        // The cross is centred on the swap's otherCell, which may hold either the propeller or the
        // booster, whereas the flight below takes the cells by rank.
        queue.Append(SpecialTileSystem.PopSmallCross(context, targetCell, immuneTiles));
        queue.Append(SpecialTileSystem.AttackWithPropellerCombo(
            context,
            propellerCell.Coords,
            boosterCell.Coords,
            booster));
        return queue;
    }

    private static Queue FlyThreePropellers(SimulationContext context, HashSet<Tile> immuneTiles, Cell mainCell, Cell partnerCell)
    {
        Queue queue = new("Propeller+Propeller");
        // The small cross opens the queue, ahead of the clearing of the two cells and the flights.
        queue.Append(SpecialTileSystem.PopSmallCross(context, partnerCell, immuneTiles));
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, mainCell, busyTime: 1);
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, partnerCell, busyTime: 1);

        // Two propellers make three flights: one from the leading cell and two from the partner's.
        // The index 0 to 2 tells the flights of one combination apart, so it must differ in each
        // call.
        FlyPropeller(context, queue, immuneTiles, mainCell, comboIndex: 0);
        FlyPropeller(context, queue, immuneTiles, partnerCell, comboIndex: 1);
        FlyPropeller(context, queue, immuneTiles, partnerCell, comboIndex: 2);
        return queue;
    }

    private static void FlyPropeller(
        SimulationContext context,
        Queue queue,
        HashSet<Tile> immuneTiles,
        Cell cell,
        int comboIndex) =>
        queue.Append(SpecialTileSystem.RemoveWithPropellerAttack(
            context,
            cell,
            immuneTiles,
            propellerComboIndex: comboIndex));

    /// <summary>
    /// Adds to the current turn and does not start a new one, so the animation belongs to the same
    /// turn as what its caller adds next.
    /// </summary>
    private static void Celebrate(SimulationContext context, Match3CharacterAnim animation) =>
        context.Handler.AddAction(new ActionCharacterAnimationPlay(animation));
}
