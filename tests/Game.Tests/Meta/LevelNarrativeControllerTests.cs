/*
 * Walks a LevelNarrativeController through Setup and Show to check when a level has a story and
 * that it is told once. Setup answers whether there is one for the level and place, and Show
 * either opens the dialog or, without a story, runs the ending callback at once. The counter ended
 * shows which of the two happened.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Tests.Config;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Tests.Meta;

public sealed class LevelNarrativeControllerTests
{
    [Fact]
    public void A_level_tells_its_story_once()
    {
        using var stage = new TestStage();
        var narrative = new LevelNarrativeController();
        var context = new EngineContext();
        context.AddServiceToRegister(StandIn.For<IEventDispatcher>());
        // Two rows share the level and case, so the last Setup fails because the story was told
        // and not because rows ran out.
        context.AddServiceToRegister<IConfig>(ConfigTables.Of(ConfigTables.Table<LevelNarrativeConfig, LevelNarrativeConfigT>(
            new LevelNarrativeConfigT { Uid = "1", LevelUid = "level1", Case = "LevelStartMatch3", Dialog = "hello" },
            new LevelNarrativeConfigT { Uid = "2", LevelUid = "level1", Case = "LevelStartMatch3", Dialog = "second" })));
        context.AddServiceToRegister(StandIn.For<IModalsBuilder>(StandIn.For<IController>()));
        context.AddServiceToRegister(new SimpleActionController());
        context.AddServiceToRegister(narrative);
        context.RegisterContext(null);
        int ended = 0;

        Assert.False(narrative.Setup("level2", NarrativeDialogsPlaces.LevelStartMatch3, () => ended++));
        narrative.Show(ShowMode.Delayed);
        // With no story for level2, Show must still call back, or whoever waits for the dialog
        // would be stuck.
        Assert.Equal(1, ended);

        // The right level at another place has no story either.
        Assert.False(narrative.Setup("level1", NarrativeDialogsPlaces.LevelFinishedCityMap, null));
        Assert.True(narrative.Setup("level1", NarrativeDialogsPlaces.LevelStartMatch3, () => ended++));
        narrative.Show(ShowMode.Delayed);
        Assert.Equal(1, ended);
        Assert.False(narrative.Setup("level1", NarrativeDialogsPlaces.LevelStartMatch3, null));
        Assert.Empty(stage.Errors);
    }
}
