/*
 * Compares rig files with the names used to address them, so that a renamed clip, skin, part or
 * method shows up as a failed test. Each case names a file and gives its expected clips as one
 * string split at spaces; Read loads the rig from the output folder. The first theory also holds
 * the rig against its template: parts must exist in the hierarchy and clip marks must name methods
 * of its components. The second checks clips and skins alone and needs no stage.
 */
using System.Reflection;
using Engine.Clips;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;

namespace Tilewind.Tests.Match3.Render;

/// <summary>Checks that the rig files contain the clips that the game waits for or requests by name.</summary>
public class ClipContractTests
{
    private const string Layers = "Prefabs/TileComponentPrefabs/";
    /// <summary>
    /// The name lists are split at single spaces, so a doubled space would yield an empty clip name
    /// and fail. Where a case joins a list to further names, the literal before it has to end in a
    /// space, or two names would fuse into one.
    /// </summary>
    private const string Tile = "Falling Settle Hint HorizontalShock VerticalShock DiagonalShock SubtleShock Shaking Destroy";
    private const string Formation = "Intro FormationTrigger FormationByBoltTrigger BoltComboTrigger";
    private const string Propeller = "Intro Shaking Swap Flight FlightIntro RotationIntro ComboTrigger ExplosionTrigger";

    private const string Monkey = "Appear Match Lost_banana Get_banana Idle Destroy Tap InfoScreen";
    private const string Colors = "green yellow blue red purple white default";

    [Theory]
    [InlineData("TileContainer", "TileMoves", Tile)]
    [InlineData(Layers + "BombBoost", "BombBoost", "ComboTrigger BombBoost_combo " + Formation)]
    [InlineData(Layers + "LineBreakerBoost", "LineBreakerBoost", Formation)]
    [InlineData(Layers + "PropellerBoost", "PropellerBoost", "BoltComboTrigger " + Propeller)]
    [InlineData(Layers + "DropItem", "DropItem", "Main")]
    public void Clips_of_a_state_machine_move_its_parts_and_call_its_methods(string template, string file, string clips)
    {
        using var stage = new TestStage();
        SceneObject pattern = Templates.Get(template)!;
        Rig rig = Read(file);

        // The second argument is the failure message, so a failed case shows the missing clip's
        // name instead of just a false condition.
        Assert.All(clips.Split(' '), clip => Assert.True(rig.Clips.IsAuthored(clip), clip));
        // A part is matched by name alone, at whatever depth of the template it lies. A rig
        // without parts passes, as Assert.All accepts an empty sequence.
        Assert.All(rig.Parts, part => Assert.Contains(pattern.Hierarchy(), child => child.Name == part.Name));
        // A mark calls a method by name at a moment of its clip, which the compiler can't check.
        // Renaming such a method in a component breaks the link unnoticed, except here. One
        // component that has the method is enough.
        Assert.All(
            rig.Clips.Authored.SelectMany(static clip => clip.Marks),
            mark => Assert.Contains(pattern.Components, component => HasMethod(component, mark.Call)));
    }

    /// <summary>
    /// A file may come in several rows, which merely keeps the lists short: SheepTile has its body
    /// clips with three skins in one row and its remaining clips in another. An empty last argument
    /// means that no skin is checked.
    /// </summary>
    [Theory]
    [InlineData("ColorBombBoost", "appearance idle action", "DiscoBall SuperDiscoBall")]
    [InlineData("FramedAnimal", "Idle Hidden PopIn PopOut FinalFlying", "Cat Dog Bird Panda Pig Rabbit Squirrel")]
    [InlineData("FlowerPotTile", "pot_with_flower_closed_idle pot_with_flower_reveal pot_with_flower_open_idle", "")]
    [InlineData("MoneyBagTile", "Idle Appear Match Tap", "")]
    [InlineData("SkunkTile", "Idle Fart AfterFart PopOut", "")]
    [InlineData("PinataTile", "idle destroy", "")]
    [InlineData("ChickenTile", "idle tap flying", "yellow blue pink")]
    [InlineData("BeeTile", "Main Match", "honey sky rose")]
    [InlineData("VaseTile", "Idle Match Match2 Destroy", "")]
    [InlineData("HenTile", "Appear Match Idle Idle_eggs Brake_eggs Tap InfoScreen", "")]
    [InlineData("SheepTile", "Idle_body_1 Idle_body_2 Idle_body_3 Match_body_2 Match_body_3 Match_body_4", "3 2 1")]
    [InlineData("SheepTile", "Destroy_Left Destroy_Right PopOut Tap InfoScreen", "")]
    [InlineData("MonkeyTile", Monkey, "1_banana 2_banana 3_banana")]
    [InlineData("HiveTile", "Appear Match Idle IdleOutOfBees OutOfBees", "")]
    [InlineData("MagicHatTile", "Appear Match Idle magic_hat_idle_closed", "")]
    [InlineData("MoleTile", "Idle_1_MoleIsHiding Idle_2_Regular Idle_2_Happy Idle_2_Smile", "brown plum moss")]
    [InlineData("MoleTile", "Match_Regular Match_Happy Match_Smile Hide_Regular Hide_Happy Hide_Smile", "")]
    [InlineData("MoleTile", "Appear Destroy Tap_1_MoleIsHiding Tap_2_Idle InfoScreen", "")]
    [InlineData("SafeTile", "Show LayerIndex5 LayerIndex4 LayerIndex3 LayerIndex2 LayerIndex1", "4 3 2 1")]
    [InlineData("BushTile", "BushTile_Show LayerIndex5 LayerIndex4 LayerIndex3 LayerIndex2 LayerIndex1", "4 3 2 1")]
    [InlineData("GiantPinataTile", "Show LayerIndex4 LayerIndex3 LayerIndex2 LayerIndex1", "3 2 1")]
    [InlineData("BowlingTile", "ShakePins", "6 5 4 3 2 1 0")]
    [InlineData("BowlingCurtain", "Closed OpenCurtain", "")]
    [InlineData("JellyFishTile", "loop_1 loop_7 shake_1 shake_6", Colors)]
    [InlineData("GoldenScarabTile", "Hit Destroy", "Banded Closed Full Empty")]
    [InlineData("SodaBottle", "jump", Colors)]
    [InlineData("DynamiteStick", "LightUp Burning FinalDestroy", Colors)]
    [InlineData("SquidTile", "idle_1_Sad idle_2_VerySad Match appear preview flying", Colors)]
    [InlineData("BoxMoves", "Shake Blink Destroy ShakeSoda ShakeSquid", "")]
    [InlineData("ToadTile", "appear idle_lazy idle_lazy_var idletosleep sleeploop sleeptoidle flying", "")]
    [InlineData("ToadTile", "idle_angry idle_angry_loop idle_angry_2 fly_release end", "")]
    [InlineData("GondolaTile", "right-up right-down left-up left-down up-left up-right down-left down-right", "")]
    [InlineData("GondolaTile", "charAnim/right-idle charAnim/up-rowing charAnim/down-victory board/board-right-idle", "")]
    [InlineData("SlotMachineTile", "Show HideLayer_4 HideLayer_3 HideLayer_2 HideLayer_1", "3 2 1")]
    [InlineData("TukTukTile", "shake idle exit", Colors)]
    public void Figures_have_the_clips_and_skins_that_are_asked_for(string file, string clips, string skins)
    {
        Rig rig = Read(file);

        Assert.All(clips.Split(' '), clip => Assert.True(rig.Clips.IsAuthored(clip), clip));
        // Without RemoveEmptyEntries, an empty list would split into one empty name, and that
        // would be looked up as a skin.
        Assert.All(skins.Split(' ', StringSplitOptions.RemoveEmptyEntries), skin => Assert.NotNull(rig.FindSkin(skin)));
    }

    /// <summary>These names have spaces, as those of other clips don't.</summary>
    [Fact]
    public void Things_on_a_shelf_rattle_in_three_ways()
    {
        Rig rig = Read("ShelfItem");

        // Splitting at spaces would turn "shake 1" into "shake" and "1", so these names are given
        // as a collection rather than as a row of the theory above.
        Assert.All(["idle", "shake 1", "shake 2", "shake 3"], clip => Assert.True(rig.Clips.IsAuthored(clip), clip));
        Assert.All(["jar", "cup", "book"], skin => Assert.NotNull(rig.FindSkin(skin)));
    }

    /// <summary>
    /// Reads a rig by its file name without extension. The path starts at the folder of the running
    /// tests, not at the working directory, so the rigs have to be copied there by the build; a
    /// missing file throws and fails the test.
    /// </summary>
    internal static Rig Read(string name)
    {
        string file = Path.Combine(AppContext.BaseDirectory, "rigs", name + ".json");
        return RigReader.Read(File.ReadAllBytes(file), file);
    }

    /// <summary>
    /// Looks for instance methods of any visibility, as marks may name private ones. GetMethod
    /// doesn't return private methods of a base class, and it throws if the name has several
    /// overloads, so a marked method should be declared once, in the component's own class or as a
    /// non-private member of its base.
    /// </summary>
    private static bool HasMethod(Component component, string name) =>
        component.GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is not null;
}
