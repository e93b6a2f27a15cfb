/*
 * Checks how LocalizationManager picks a language, looks up and formats texts, names files per
 * language and arranges fallback fonts. NewManager builds a manager with small English and French
 * tables, and Runner gives it a scene object to run coroutines on. Device culture and preferences
 * are global, so the tests that depend on the culture set it after creating the stage and before
 * calling the localization code.
 */
using System.Collections;
using System.Globalization;
using Engine.Devices;
using Engine.Loop;
using Engine.Storage;
using Engine.Testing;
using Engine.Text;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.Content;
using Tilewind.Tests.Config;
using Tilewind.Tests.Content;
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Ui.Localization;

public class LocalizationManagerTests
{
    [Theory]
    [InlineData("fr-FR", 14, "Jouer")]
    [InlineData("nl-NL", 9, "Play")]
    public void The_first_start_takes_the_language_of_the_device(string culture, int saved, string text)
    {
        using TestStage stage = new();
        // The culture must be set before NewManager, which is where the first language is chosen.
        // Dutch has no table here, so 9 is saved while the English "Play" is shown.
        Device.Info = new DeviceInfo { Culture = CultureInfo.GetCultureInfo(culture) };
        LocalizationManager texts = NewManager();

        Assert.Equal(saved, Preferences.GetInt("CurrentLanguage"));
        Assert.Equal(text, texts.getLocalizedText("PLAY"));

        texts.setCurrentLanguage(SystemLanguage.French);
        // The static lookup must follow a language change made through the instance.
        Assert.Equal("Jouer", LocalizationManager.GetLocalizedText("PLAY"));

        // These texts are not loaded yet.
        texts.setCurrentLanguage(SystemLanguage.German);
        Assert.Equal("Jouer", texts.getLocalizedText("PLAY"));
    }

    [Fact]
    public void What_is_missing_or_wrong_is_shown_as_it_is()
    {
        using TestStage stage = new();
        LocalizationManager texts = NewManager();

        Assert.Equal("Win 3", texts.getLocalizedTextWithArgs("WIN", 3));
        Assert.Equal("   ", texts.getLocalizedText("   "));
        // Blank ids and lookups with noError come back unchanged without logging, which the empty
        // error list confirms before the failing calls begin.
        Assert.Equal("NONE", texts.getLocalizedText("NONE", noError: true));
        Assert.Empty(stage.Errors);

        Assert.Equal("NONE", texts.getLocalizedText("NONE"));
        // "Win {0}" without an argument cannot be formatted, so the raw pattern is returned. This
        // call comes second, which is why its error is expected at index 1.
        Assert.Equal("Win {0}", texts.getLocalizedTextWithArgs("WIN"));
        Assert.Contains("TextId \"NONE\" not found", stage.Errors[0]);
        Assert.Contains("Format exception for 'WIN'", stage.Errors[1]);
    }

    /// <summary>
    /// English and Dutch keep the name as it is, folder included. Japanese puts its suffix before
    /// the extension, giving "banner_JA.png"; French shows that a name without extension gets the
    /// suffix at its end and that the folder is dropped.
    /// </summary>
    [Theory]
    [InlineData("en-GB", "UI/banner.png", "UI/banner.png")]
    [InlineData("nl-NL", "banner.png", "banner.png")]
    [InlineData("ja-JP", "banner.png", "banner_JA.png")]
    [InlineData("fr-FR", "UI/banner", "banner_FR")]
    public void Files_have_versions_for_languages(string culture, string file, string expected)
    {
        using TestStage stage = new();
        Device.Info = new DeviceInfo { Culture = CultureInfo.GetCultureInfo(culture) };
        Assert.Equal(expected, LocalizationManager.LocalizedFilename(file));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Letters_of_the_players_script_come_first(bool hostComesLate)
    {
        using TestStage stage = new();
        foreach (string script in CjkFont.Scripts)
            Fonts.Add(new Font(script, new FixedFace()));

        Font initial = new("small", new FixedFace());
        Font host = new("host", new FixedFace());
        // The host starts with the small font as its fallback, the state that English must bring
        // back at the end.
        host.AddFallback(initial);
        // The unfinished task lets the test decide when the host font arrives: before the language
        // is chosen, or two steps after it.
        TaskCompletionSource<object> arrival = new();
        FakeAssets assets = new()
        {
            [LocalizationManager.CjkStaticInitialFontFileName] = initial,
            [LocalizationManager.DifferentSymbolLanguagesFileName] = arrival.Task,
        };
        EngineContext context = new();
        context.AddServiceToRegister<IAssetsManager>(assets);
        context.RegisterContext(null);
        LocalizationManager texts = NewManager();
        texts.InitializeByContext(context);

        if (!hostComesLate)
            arrival.SetResult(host);

        texts.setCurrentLanguage(SystemLanguage.Japanese);
        stage.Step(2);
        if (hostComesLate)
            arrival.SetResult(host);

        // One more step lets a late host be handled. Both orders must end with the same single
        // fallback.
        stage.Step();
        Assert.Equal([CjkFont.Name], host.Fallbacks.Select(font => font.Name));

        texts.setCurrentLanguage(SystemLanguage.English);
        // Going back to English must remove the Japanese font and restore the small one.
        Assert.Equal([initial], host.Fallbacks);
        Assert.Empty(stage.Errors);
    }

    private static LocalizationManager NewManager()
    {
        Tilewind.Config.Config config = new();
        Add("EN", "Play");
        Add("FR", "Jouer");
        // The manager has texts only after SetConfig, so both tables are added to the config
        // first.
        LocalizationManager texts = new(new Runner());
        texts.SetConfig(config, null);
        return texts;

        // Each language gets its own table, named from its code. Both hold the same "Win {0}", so
        // only "PLAY" tells the languages apart.
        void Add(string code, string play) => config.AddConfig(
            LanguageHelper.GetTextConfigName(code),
            ConfigTables.Table<TextConfig, TextConfigT>(
                new TextConfigT { Uid = "PLAY", Text = play }, new TextConfigT { Uid = "WIN", Text = "Win {0}" }),
            isUpdate: false);
    }

    private sealed class Runner : ICoroutineExecutor
    {
        private readonly Engine.Scene.SceneObject _owner = new("Runner");

        /// <summary>
        /// Each routine gets a new Holder on the one shared object, so a routine can be stopped
        /// without touching the others.
        /// </summary>
        public Routine? StartCoroutine(IEnumerator routine) => _owner.Add<Holder>().StartRoutine(routine);

        public void StopCoroutine(Routine? routine) => routine?.Stop();

        private sealed class Holder : Engine.Scene.Component;
    }
}
