/*
 * Checks whether a player is told to update, and whether the update can be put off. The tests add
 * config rows, build an evaluator over a small context, and call Evaluate before ShowUpdateDialog.
 * The nested Messages replaces the real dialogs: it records which kind was asked for and keeps the
 * callback, so that a test can press the button itself.
 */
using Engine.Devices;
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.App.Updates;
using Tilewind.Config;
using Tilewind.Tests.Config;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.App;

public class GameUpdateEvaluatorTests
{
    private readonly List<GameUpdateConfigT> _rows = [];
    private readonly Messages _messages = new();

    [Theory]
    [InlineData("9.5.0", "9.0.0", "forced")]
    [InlineData("9.5.0", "1.0.0", "optional")]
    [InlineData("2.2.3", "2.2.3", null)]
    [InlineData("latest", "", null)]
    public void An_old_version_must_or_may_be_replaced(string last, string required, string? message)
    {
        using TestStage stage = new();
        // The rows above are chosen around this version. With 2.2.3 installed, a required 9.0.0
        // forces the update, a required 1.0.0 with a latest 9.5.0 offers it, and 2.2.3 for both
        // asks for nothing.
        Assert.Equal("2.2.3", PlatformUtil.GetAppVersion());
        // The upper case prefix must still match the platform.
        AddRow("ANDROID_main", last, required);
        // A row for another platform must not count, or its 99.0 would force an update in all four
        // cases.
        AddRow("ios_1", "99.0", "99.0");
        GameUpdateEvaluator evaluator = MakeEvaluator();

        Assert.Equal(message is not null, evaluator.Evaluate());
        // The callback leaves a trace in Shown, which tells whether the game was allowed to go on.
        evaluator.ShowUpdateDialog(() => _messages.Shown += ", goes on");
        Assert.Equal(message ?? "", _messages.Shown);
        if (message is null)
            return;

        List<string> opened = [];
        OtherPrograms.Opened.Add(opened.Add);
        _messages.Press(1);
        Assert.Equal(["https://store.test/ANDROID_main"], opened);
        // Both dialogs open the store, but after a forced one the game must not continue, so the
        // trace is missing there.
        Assert.Equal(message == "forced" ? message : "optional, goes on", _messages.Shown);
    }

    [Fact]
    public void The_required_version_may_stand_in_an_older_row()
    {
        using TestStage stage = new();
        AddRow("android_new", "9.5.0", "");
        // The newest row requires nothing, yet the 9.2.0 of this older row still exceeds 2.2.3 and
        // forces the update. The text comes from the newest row.
        AddRow("android_old", "9.4.0", "9.2.0");

        GameUpdateEvaluator evaluator = MakeEvaluator();
        Assert.True(evaluator.Evaluate());
        evaluator.ShowUpdateDialog(null);
        Assert.Equal("forced", _messages.Shown);
        Assert.Equal("force android_new", _messages.Description);
    }

    [Theory]
    [InlineData("2.5.0-rc1", "2.5.0")]
    [InlineData("v2.5", "2.5")]
    [InlineData("99999999999.1", "1.0")]
    [InlineData(null, "1.0")]
    public void Versions_are_found_in_texts(string? text, string version)
    {
        using TestStage stage = new();
        // The number is picked out of the text around it. The fallback 1.0 is used for null and
        // for 99999999999, which does not fit an int. Version treats 2.5 and 2.5.0 as different,
        // so the number of parts must match too.
        Assert.Equal(new Version(version), GameUpdateEvaluator.ParseVersion(text, new Version(1, 0)));
    }

    private GameUpdateEvaluator MakeEvaluator()
    {
        EngineContext context = new();
        context.AddServiceToRegister<IEventDispatcher>(new MessageDispatcher());
        context.AddServiceToRegister<IConfig>(
            ConfigTables.Of(ConfigTables.Table<GameUpdateConfig, GameUpdateConfigT>([.. _rows])));
        context.AddServiceToRegister<ILocalizationManager>(new PlainTexts());
        context.AddServiceToRegister<GenericModalFactory>(_messages);
        context.RegisterContext(null);
        return new GameUpdateEvaluator(context);
    }

    private void AddRow(string uid, string last, string required) => _rows.Add(new GameUpdateConfigT
    {
        Uid = uid,
        LastVersion = last,
        MinRequiredVersion = required,
        ForceUpdateMessage = "force " + uid,
        Updateurl = "https://store.test/" + uid,
    });

    private sealed class Messages : GenericModalFactory
    {
        private Action<int>? _callback;

        public string Shown { get; set; } = "";

        public string Description { get; private set; } = "";

        public void Press(int button) => _callback?.Invoke(button);

        /// <summary>
        /// Overridden to do nothing, so registering the context does not run the base class's
        /// initialisation.
        /// </summary>
        public override void InitializeByContext(IContext context)
        {
        }

        public override void ShowWithOkButtonOnly(
            string title, string description, Action<int>? callback, bool autocloseOnOk) =>
            (Shown, Description, _callback) = (autocloseOnOk ? "closes" : "forced", description, callback);

        public override void ShowWithOkCloseButton(string title, string description, Action<int>? callback, bool autocloseOnOk) =>
            (Shown, Description, _callback) = ("optional", description, callback);

        public override void ShowNoConnectionModal(Action<int>? callback, string? title, string? description) =>
            Shown = "offline";
    }
}
