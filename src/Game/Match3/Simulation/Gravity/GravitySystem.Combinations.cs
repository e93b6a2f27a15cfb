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
    private Queue? CalculateSpecialMatch(HashSet<Tile> immuneTiles, Grid grid, Cell someCell, Cell otherCell)
    {
        if (someCell.Tile is not { } someTile || otherCell.Tile is not { } otherTile)
            return null;

        bool isSomeLeading = TileSpecialityHelper.TileSpecialityComparison(someTile.Speciality, otherTile.Speciality);
        Cell mainCell = isSomeLeading ? someCell : otherCell;
        Cell partnerCell = isSomeLeading ? otherCell : someCell;
        TileSpeciality partner = partnerCell.Tile!.Speciality;

        return mainCell.Tile!.Speciality switch
        {
            TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker when partner.IsLineBreaker() =>
                CrossLineBreakers(immuneTiles, grid, someCell, otherCell),
            TileSpeciality.Bomb when partner.IsLineBreaker() =>
                CrossBombWithLineBreaker(immuneTiles, grid, someCell, otherCell, partner),
            TileSpeciality.Bomb when partner == TileSpeciality.Bomb => CombineBombs(grid, someCell, otherCell),
            TileSpeciality.ColorBomb => FireColorBomb(immuneTiles, grid, mainCell, partnerCell, someCell, otherCell),
            TileSpeciality.Propeller when partner.IsLineBreaker() || partner == TileSpeciality.Bomb =>
                FlyPropellerWithBooster(immuneTiles, grid, mainCell, partnerCell, otherCell, partner),
            TileSpeciality.Propeller when partner == TileSpeciality.Propeller =>
                FlyThreePropellers(immuneTiles, grid, mainCell, partnerCell),
            _ => null,
        };
    }

    private Queue CrossLineBreakers(HashSet<Tile> immuneTiles, Grid grid, Cell someCell, Cell otherCell)
    {
        Celebrate(Match3CharacterAnim.Celebration_03);
        return SpecialTileSystem.PopCross(immuneTiles, _inputParams, this, grid, _goalSystem, otherCell, someCell);
    }

    private Queue CrossBombWithLineBreaker(
        HashSet<Tile> immuneTiles,
        Grid grid,
        Cell someCell,
        Cell otherCell,
        TileSpeciality lineBreaker)
    {
        Celebrate(Match3CharacterAnim.Celebration_06);
        AddAction(new ActionPowerUpVoiceover());
        return SpecialTileSystem.PopTripleCross(
            immuneTiles,
            _inputParams,
            this,
            grid,
            _goalSystem,
            otherCell,
            someCell,
            lineBreaker);
    }

    private Queue CombineBombs(Grid grid, Cell someCell, Cell otherCell)
    {
        Celebrate(Match3CharacterAnim.Celebration_04);
        AddAction(new ActionPowerUpVoiceover());
        AddAction(new ActionBombBombCombine(otherCell.Coords, someCell.Coords));

        Queue queue = SpecialTileSystem.PopSquareClearer(
            this, grid, otherCell, someCell, M3Constants.ExtendedBombRadius, hitWaitParams: null);
        ClearAndBusyCell(queue, grid, someCell);
        ClearAndBusyCell(queue, grid, otherCell);
        return queue;
    }

    private Queue? FireColorBomb(
        HashSet<Tile> immuneTiles,
        Grid grid,
        Cell mainCell,
        Cell partnerCell,
        Cell someCell,
        Cell otherCell)
    {
        switch (partnerCell.Tile!.Speciality)
        {
            case TileSpeciality.None:
                return RemoveColor(immuneTiles, grid, mainCell, partnerCell.Tile.Kind);
            case TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker:
                Celebrate(Match3CharacterAnim.Celebration_07);
                return ChangeColorIntoBoosters(immuneTiles, grid, mainCell, partnerCell);
            case TileSpeciality.Bomb or TileSpeciality.Propeller:
                Celebrate(Match3CharacterAnim.Celebration_08);
                return ChangeColorIntoBoosters(immuneTiles, grid, mainCell, partnerCell);
            case TileSpeciality.ColorBomb:
                Celebrate(Match3CharacterAnim.Celebration_05);
                AddAction(new ActionBoltBoltCombine(someCell.Coords, otherCell.Coords));
                AddAction(new ActionPowerUpVoiceover());
                return SpecialTileSystem.WhirlpoolAllTiles(
                    this,
                    _inputParams,
                    grid,
                    _goalSystem,
                    _settleTileSystem,
                    mainCell,
                    partnerCell);
            default:
                return null;
        }
    }

    private Queue RemoveColor(HashSet<Tile> immuneTiles, Grid grid, Cell colorBombCell, TileKinds kind)
    {
        List<TileKinds> kinds = grid.GetTopTileKinds(checkIfColorBombTargetable: true);
        kinds.Remove(kind);
        kinds.Insert(0, kind);
        return SpecialTileSystem.RemoveAllColorTiles(
            immuneTiles,
            _inputParams,
            this,
            grid,
            _goalSystem,
            _settleTileSystem,
            colorBombCell,
            kinds);
    }

    private Queue ChangeColorIntoBoosters(HashSet<Tile> immuneTiles, Grid grid, Cell colorBombCell, Cell boosterCell) =>
        SpecialTileSystem.ChangeAllColorTilesIntoAndHit(
            immuneTiles,
            this,
            grid,
            _inputParams,
            _goalSystem,
            _settleTileSystem,
            colorBombCell,
            boosterCell,
            grid.GetTopTileKinds(checkIfColorBombTargetable: true));

    private Queue FlyPropellerWithBooster(
        HashSet<Tile> immuneTiles,
        Grid grid,
        Cell propellerCell,
        Cell boosterCell,
        Cell targetCell,
        TileSpeciality booster)
    {
        Queue queue = new("Propeller+Boost");
        ClearAndBusyCell(queue, grid, propellerCell);
        ClearAndBusyCell(queue, grid, boosterCell);
        queue.Append(SpecialTileSystem.PopSmallCross(
            immuneTiles,
            this,
            grid,
            targetCell,
            noRealDamage: false,
            hitWaitParams: null));
        queue.Append(SpecialTileSystem.AttackWithPropellerCombo(
            this,
            propellerCell.Coords,
            boosterCell.Coords,
            booster));
        return queue;
    }

    private Queue FlyThreePropellers(HashSet<Tile> immuneTiles, Grid grid, Cell mainCell, Cell partnerCell)
    {
        Queue queue = new("Propeller+Propeller");
        queue.Append(SpecialTileSystem.PopSmallCross(
            immuneTiles,
            this,
            grid,
            partnerCell,
            noRealDamage: false,
            hitWaitParams: null));
        ClearAndBusyCell(queue, grid, mainCell);
        ClearAndBusyCell(queue, grid, partnerCell);

        FlyPropeller(queue, immuneTiles, mainCell, comboIndex: 0);
        FlyPropeller(queue, immuneTiles, partnerCell, comboIndex: 1);
        FlyPropeller(queue, immuneTiles, partnerCell, comboIndex: 2);
        return queue;
    }

    private void FlyPropeller(Queue queue, HashSet<Tile> immuneTiles, Cell cell, int comboIndex) =>
        queue.Append(SpecialTileSystem.RemoveWithPropellerAttack(
            immuneTiles,
            this,
            cell.Tile?.Id ?? -1,
            cell.Coords,
            hitWaitParams: null,
            comboIndex));

    private void ClearAndBusyCell(Queue queue, Grid grid, Cell cell) => SpecialTileSystemLogic.ClearAndBusyCell(
        queue,
        _inputParams,
        grid,
        _goalSystem,
        cell,
        this,
        hitWaitParams: null,
        busyTime: 1,
        applyCellStateHit: false);

    private void Celebrate(Match3CharacterAnim animation) => AddAction(new ActionCharacterAnimationPlay(animation));
}
