/*
 * Builds the hits for two swapped tiles whose specialities combine. CalculateSpecialMatch decides
 * which of the two leads, switches on the leader and then on its partner, and hands over to one
 * method per kind of pair. Those methods record the celebration and combination actions through
 * AddAction and get their hits from SpecialTileSystem, which works on the shared _context. The
 * resulting Queue goes back to the caller, and nothing here adds it to the system's own queue. A
 * null result means that no pair matched, and in that case no action has been recorded here
 * either.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity;

// Combinations of two boosters.
public sealed partial class GravitySystem
{
    /// <summary>Returns the hits of two swapped tiles that combine, or null if each acts on its own.</summary>
    private Queue? CalculateSpecialMatch(HashSet<Tile> immuneTiles, Cell someCell, Cell otherCell)
    {
        if (someCell.Tile is not { } someTile || otherCell.Tile is not { } otherTile)
            return null;

        // The swap order does not decide who leads; the comparison of the two specialities does.
        // The switch below has one arm per pair, so it relies on this ranking: a propeller with a
        // bomb matches only if the propeller leads, and a colour bomb only if it leads.
        bool isSomeLeading = TileSpecialityHelper.TileSpecialityComparison(someTile.Speciality, otherTile.Speciality);
        Cell mainCell = isSomeLeading ? someCell : otherCell;
        Cell partnerCell = isSomeLeading ? otherCell : someCell;
        TileSpeciality partner = partnerCell.Tile!.Speciality;

        // The main and partner cells serve to pick the arm, but someCell and otherCell are passed
        // on where the swap positions matter. A leader whose partner fits no arm, such as two
        // plain tiles, falls through to null.
        return mainCell.Tile!.Speciality switch
        {
            TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker when partner.IsLineBreaker() =>
                CrossLineBreakers(immuneTiles, someCell, otherCell),
            TileSpeciality.Bomb when partner.IsLineBreaker() =>
                CrossBombWithLineBreaker(immuneTiles, someCell, otherCell, partner),
            TileSpeciality.Bomb when partner == TileSpeciality.Bomb => CombineBombs(someCell, otherCell),
            TileSpeciality.ColorBomb => FireColorBomb(immuneTiles, mainCell, partnerCell, someCell, otherCell),
            TileSpeciality.Propeller when partner.IsLineBreaker() || partner == TileSpeciality.Bomb =>
                FlyPropellerWithBooster(immuneTiles, mainCell, partnerCell, otherCell, partner),
            TileSpeciality.Propeller when partner == TileSpeciality.Propeller =>
                FlyThreePropellers(immuneTiles, mainCell, partnerCell),
            _ => null,
        };
    }

    /// <summary>
    /// Takes the cells in swap order, not by rank, since both tiles are line breakers. Note that
    /// PopCross receives otherCell first.
    /// </summary>
    private Queue CrossLineBreakers(HashSet<Tile> immuneTiles, Cell someCell, Cell otherCell)
    {
        Celebrate(Match3CharacterAnim.Celebration_03);
        return SpecialTileSystem.PopCross(_context, otherCell, someCell, immuneTiles);
    }

    /// <summary>
    /// The line breaker's speciality is passed along because the cells come in swap order and do
    /// not tell which of them holds it.
    /// </summary>
    private Queue CrossBombWithLineBreaker(
        HashSet<Tile> immuneTiles,
        Cell someCell,
        Cell otherCell,
        TileSpeciality lineBreaker)
    {
        Celebrate(Match3CharacterAnim.Celebration_06);
        AddAction(new ActionPowerUpVoiceover());
        return SpecialTileSystem.PopTripleCross(_context, otherCell, someCell, lineBreaker, immuneTiles);
    }

    /// <summary>
    /// Needs no immune tiles, unlike the other pairs that hit an area. The blast is built around
    /// both cells with the extended radius, and then both bombs are cleared into the same queue.
    /// </summary>
    private Queue CombineBombs(Cell someCell, Cell otherCell)
    {
        Celebrate(Match3CharacterAnim.Celebration_04);
        AddAction(new ActionPowerUpVoiceover());
        AddAction(new ActionBombBombCombine(otherCell.Coords, someCell.Coords));

        Queue queue = SpecialTileSystem.PopSquareClearer(
            _context,
            otherCell,
            M3Constants.ExtendedBombRadius,
            otherCell: someCell);
        // Both source cells are cleared and kept busy for 1 after the blast has been built, so the
        // blast is computed while the bombs are still on the board.
        SpecialTileSystemLogic.ClearAndBusyCell(_context, queue, someCell, busyTime: 1);
        SpecialTileSystemLogic.ClearAndBusyCell(_context, queue, otherCell, busyTime: 1);
        return queue;
    }

    /// <summary>
    /// Chooses by the partner's speciality, as the leader is known to be a colour bomb. Returns
    /// null for a speciality without a case, before any action is recorded.
    /// </summary>
    private Queue? FireColorBomb(
        HashSet<Tile> immuneTiles,
        Cell mainCell,
        Cell partnerCell,
        Cell someCell,
        Cell otherCell)
    {
        switch (partnerCell.Tile!.Speciality)
        {
            // A plain partner has no speciality, so its kind is what selects the colour to remove.
            case TileSpeciality.None:
                return RemoveColor(immuneTiles, mainCell, partnerCell.Tile.Kind);
            case TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker:
                Celebrate(Match3CharacterAnim.Celebration_07);
                return ChangeColorIntoBoosters(immuneTiles, mainCell, partnerCell);
            case TileSpeciality.Bomb or TileSpeciality.Propeller:
                Celebrate(Match3CharacterAnim.Celebration_08);
                return ChangeColorIntoBoosters(immuneTiles, mainCell, partnerCell);
            // Two colour bombs need no colour at all: the whirlpool works from the two cells. The
            // combine action keeps the swap order, while the whirlpool gets the ranked cells.
            case TileSpeciality.ColorBomb:
                Celebrate(Match3CharacterAnim.Celebration_05);
                AddAction(new ActionBoltBoltCombine(someCell.Coords, otherCell.Coords));
                AddAction(new ActionPowerUpVoiceover());
                return SpecialTileSystem.WhirlpoolAllTiles(_context, mainCell, partnerCell);
            default:
                return null;
        }
    }

    private Queue RemoveColor(HashSet<Tile> immuneTiles, Cell colorBombCell, TileKinds kind)
    {
        // The partner's kind has to come first, ahead of the ranking of the board. With kinds A,
        // B, C and a swap with B, the list becomes B, A, C. If B is not in the list, Remove does
        // nothing and Insert still puts it in front.
        List<TileKinds> kinds = _context.Grid.GetTopTileKinds(checkIfColorBombTargetable: true);
        kinds.Remove(kind);
        kinds.Insert(0, kind);
        return SpecialTileSystem.RemoveAllColorTiles(_context, colorBombCell, kinds, immuneTiles);
    }

    /// <summary>
    /// Passes the board's top kinds without moving one to the front, because the partner here is a
    /// booster and not a plain tile with a chosen colour.
    /// </summary>
    private Queue ChangeColorIntoBoosters(HashSet<Tile> immuneTiles, Cell colorBombCell, Cell boosterCell) =>
        SpecialTileSystem.ChangeAllColorTilesIntoAndHit(
            _context,
            colorBombCell,
            boosterCell,
            _context.Grid.GetTopTileKinds(checkIfColorBombTargetable: true),
            immuneTiles);

    /// <summary>
    /// The small cross is centred on targetCell, which the caller sets to the second swapped cell,
    /// whichever of the two tiles is the propeller.
    /// </summary>
    private Queue FlyPropellerWithBooster(
        HashSet<Tile> immuneTiles,
        Cell propellerCell,
        Cell boosterCell,
        Cell targetCell,
        TileSpeciality booster)
    {
        Queue queue = new("Propeller+Boost");
        SpecialTileSystemLogic.ClearAndBusyCell(_context, queue, propellerCell, busyTime: 1);
        SpecialTileSystemLogic.ClearAndBusyCell(_context, queue, boosterCell, busyTime: 1);
        // The cross is appended before the attack, and the attack carries the partner's speciality
        // so that it can act with that booster's effect at its target.
        queue.Append(SpecialTileSystem.PopSmallCross(_context, targetCell, immuneTiles));
        queue.Append(SpecialTileSystem.AttackWithPropellerCombo(
            _context,
            propellerCell.Coords,
            boosterCell.Coords,
            booster));
        return queue;
    }

    /// <summary>
    /// Two propellers give three flights: one from the main cell and two from the partner cell,
    /// with combo indices 0, 1 and 2 to tell them apart. The small cross is built first, before
    /// either cell is cleared.
    /// </summary>
    private Queue FlyThreePropellers(HashSet<Tile> immuneTiles, Cell mainCell, Cell partnerCell)
    {
        Queue queue = new("Propeller+Propeller");
        queue.Append(SpecialTileSystem.PopSmallCross(_context, partnerCell, immuneTiles));
        SpecialTileSystemLogic.ClearAndBusyCell(_context, queue, mainCell, busyTime: 1);
        SpecialTileSystemLogic.ClearAndBusyCell(_context, queue, partnerCell, busyTime: 1);

        FlyPropeller(queue, immuneTiles, mainCell, comboIndex: 0);
        FlyPropeller(queue, immuneTiles, partnerCell, comboIndex: 1);
        FlyPropeller(queue, immuneTiles, partnerCell, comboIndex: 2);
        return queue;
    }

    private void FlyPropeller(Queue queue, HashSet<Tile> immuneTiles, Cell cell, int comboIndex) =>
        queue.Append(SpecialTileSystem.RemoveWithPropellerAttack(
            _context,
            cell,
            immuneTiles,
            propellerComboIndex: comboIndex));

    private void Celebrate(Match3CharacterAnim animation) => AddAction(new ActionCharacterAnimationPlay(animation));
}
