/*
 * Translates the state of a cell and its tile into a flat list of layers. GetGeneralizedLayers
 * appends in a fixed order: an overlay's TNT, the ground of the cell itself, the tile with its
 * speciality and mods, and finally ivy. Layers with several strengths go through AddSteps, which
 * turns a count into that many entries. The caller owns the list; nothing here clears it, so
 * results of several cells can pile up in it.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Targeting;

/// <summary>Names what lies on a cell, layer by layer.</summary>
public static class CellLayerAnalyzer
{
    /// <summary>
    /// A slot machine with more hit points than this is still covered: 4 gives the cover, 3 gives
    /// the definition's target.
    /// </summary>
    private const int HpOfOpenSlotMachine = 3;
    /// <summary>
    /// Compared for equality, so a shelf with 1 hit point gets the definition's target instead.
    /// </summary>
    private const int HpOfFullShelf = 2;

    // The layers around a tile, the last one first.
    private static readonly GeneralizedLayer[] s_vase =
        [GeneralizedLayer.VaseOne, GeneralizedLayer.VaseTwo, GeneralizedLayer.VaseThree];

    private static readonly GeneralizedLayer[] s_egg = [GeneralizedLayer.EggOne, GeneralizedLayer.EggTwo];
    private static readonly GeneralizedLayer[] s_flowerPot = [GeneralizedLayer.FlowerPotOne, GeneralizedLayer.FlowerPotTwo];

    private static readonly GeneralizedLayer[] s_ice =
        [GeneralizedLayer.IceOne, GeneralizedLayer.IceTwo, GeneralizedLayer.IceThree];

    private static readonly GeneralizedLayer[] s_chain =
        [GeneralizedLayer.ChainOne, GeneralizedLayer.ChainTwo, GeneralizedLayer.ChainThree];

    /// <summary>Adds the layers of a cell, and of the tile that covers it.</summary>
    public static void GetGeneralizedLayers(Cell cell, List<GeneralizedLayer> layers)
    {
        // The overlay is looked up separately, since its main cell need not be the one that holds
        // the tile.
        if (cell.GetMainCellReference(out _, isCellOverlay: true).IsAnyOf(CellState.Tnt))
            layers.Add(GeneralizedLayer.Tnt);

        // Ground layers come from the given cell and not from the main cell, so each cell under a
        // large tile reports its own.
        AddLayersOfCell(cell, layers);

        Cell mainCell = cell.GetMainCellReference(out _);
        // The tile is read from the main cell, so a cell that is merely covered by it reports the
        // same tile.
        if (mainCell.Tile is { } tile)
        {
            if (tile.IsSimple())
                layers.Add(GeneralizedLayer.Simple);

            AddLayersOfSpeciality(tile, layers);
            AddLayersOfMods(tile, layers);
        }

        if (mainCell.IsAnyOf(CellState.Ivy))
            layers.Add(GeneralizedLayer.Ivy);
    }

    private static void AddLayersOfCell(Cell cell, List<GeneralizedLayer> layers)
    {
        if (cell.IsBackState())
            layers.Add(GeneralizedLayer.GrassOne);

        if (cell.IsAnyOf(CellState.BackDouble))
            layers.Add(GeneralizedLayer.GrassTwo);

        if (cell.IsAnyOf(CellState.Petal))
            layers.Add(GeneralizedLayer.Petal);

        if (cell.IsAnyOf(CellState.DestructibleWall))
            layers.Add(GeneralizedLayer.DestructibleWall);
    }

    private static void AddLayersOfSpeciality(Tile tile, List<GeneralizedLayer> layers)
    {
        // A speciality without a definition adds nothing here, but the tile's mods are still
        // listed afterwards.
        if (TileCatalog.Find(tile.Speciality) is not { } definition)
            return;

        if (tile.Speciality == TileSpeciality.Bowling && tile.GetParam(TileParamEnum.BowlingOpened) == 0)
            layers.Add(GeneralizedLayer.BowlingCurtain);

        // The remaining hit points decide how many of the definition's steps are listed: with
        // three steps and 2 hit points, the first two.
        AddSteps(layers, definition.TargetSteps, tile.GetParam(TileParamEnum.AdjacentHp));
        if (GetSingleLayer(tile, definition) is var layer and not GeneralizedLayer.None)
            layers.Add(layer);
    }

    /// <summary>
    /// Picks the one layer that depends on the tile's current state. When a guard fails, the tile
    /// falls through to the last arm and gets the target from its definition.
    /// </summary>
    private static GeneralizedLayer GetSingleLayer(Tile tile, TileDefinition definition) => tile.Speciality switch
    {
        TileSpeciality.MoneyBag when tile.IsNoneOf(TileState.VaseMod) => GeneralizedLayer.MoneyBag,
        TileSpeciality.Hive when tile.GetParam(TileParamEnum.BeeHiveOutOfBeesFlag) == 1 => GeneralizedLayer.ExhaustedHive,
        TileSpeciality.MagicHat when tile.GetParam(TileParamEnum.MagicHatOutOfRabbitsFlag) == 1 =>
            GeneralizedLayer.ExhaustedMagicHat,
        TileSpeciality.Shelf when tile.GetParam(TileParamEnum.AdjacentHp) == HpOfFullShelf => GeneralizedLayer.Shelf,
        TileSpeciality.GoldenScarab when tile.GetParam(TileParamEnum.GoldenScarabCount) < 1 =>
            GeneralizedLayer.GoldenScarabEmpty,
        TileSpeciality.Gondola when tile.GetParam(TileParamEnum.GondolaReached) == 1 => GeneralizedLayer.ReachedGondola,
        TileSpeciality.SlotMachine when tile.GetParam(TileParamEnum.AdjacentHp) > HpOfOpenSlotMachine =>
            GeneralizedLayer.SlotMachineCover,
        _ => definition.Target,
    };

    private static void AddLayersOfMods(Tile tile, List<GeneralizedLayer> layers)
    {
        if (tile.IsAnyOf(TileState.SandMod))
            layers.Add(GeneralizedLayer.Sand);

        if (tile.IsAnyOf(TileState.AnimalMod))
            layers.Add(GeneralizedLayer.Animal);

        if (tile.IsAnyOf(TileState.GameEventLabel))
            layers.Add(GeneralizedLayer.GameEventLabel);

        if (tile.IsAnyOf(TileState.VaseMod))
        {
            AddSteps(layers, s_vase, tile.GetParam(TileParamEnum.VaseLayerCount));
            // A vase adds the money bag beneath it as well, after the vase's own layers.
            layers.Add(GeneralizedLayer.MoneyBag);
        }

        AddArmor(tile, layers, TileState.EggMod, TileParamEnum.EggLayerCount, s_egg);
        AddArmor(tile, layers, TileState.FlowerPotMod, TileParamEnum.FlowerPotLayerCount, s_flowerPot);
        AddArmor(tile, layers, TileState.IceCubeMod, TileParamEnum.IceLayerCount, s_ice);
        AddArmor(tile, layers, TileState.ChainMod, TileParamEnum.ChainLayerCount, s_chain);
    }

    private static void AddArmor(
        Tile tile,
        List<GeneralizedLayer> layers,
        TileState mod,
        TileParamEnum param,
        GeneralizedLayer[] steps)
    {
        // The mod decides, not the parameter: a layer count without its mod adds nothing.
        if (tile.IsAnyOf(mod))
            AddSteps(layers, steps, tile.GetParam(param));
    }

    private static void AddSteps(List<GeneralizedLayer> layers, GeneralizedLayer[] steps, int count)
    {
        // Bounded on both sides: a count of 5 with the two egg layers adds both, and a count of 0
        // or less adds none.
        for (int i = 0; i < steps.Length && i < count; i++)
            layers.Add(steps[i]);
    }
}
