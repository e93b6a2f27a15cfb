/*
 * Follows configuration from packaged files, downloads and server deliveries to the rows that a
 * game reads. Each test builds its own ConfigStage, whose constructor packages the rows behind the
 * expected 15, "Hello" and 20. Calling Start again on one stage replaces the Config and the loader
 * but keeps the disk, which is how a restart is played. Deliver brings files from the server, and
 * ChangeScreen lets changes be announced.
 */
using Engine.Storage;
using Engine.Web;
using FBConfig;
using Tilewind.Config;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Config;

public sealed class ConfigLoadingTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_start_reads_what_came_with_the_game(bool async)
    {
        using ConfigStage game = new();
        game.Start(async);

        Assert.True(game.Config.Loaded);
        Assert.Equal((15, "Hello", 20), (game.Turns, game.Hello, game.MaxLives));
        // No packaged file holds award rows, so this table must come back empty and not null. A
        // missing row such as "level2" is a value whose IsNull is true.
        Assert.Empty(game.Config.Get<Match3AwardsConfig>()!);
        Assert.True(game.Config.GetFromDictionary<ProgressionLevelConfig>("level2").IsNull());
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void Packaged_files_can_lie_on_a_server()
    {
        using ConfigStage game = new();
        // The real folder is remembered before BundleDataPath becomes an address, because the
        // answers below are read from it.
        string folder = ConfigUtils.BundleDataPath;
        game.Stage.Web.Answer("files.test", request =>
        {
            // Just the last part of the address counts: ".../Configs/x" is answered with the file
            // x of the folder. A missing file gets a 404 that still carries 100 bytes, so the
            // loader must go by the result and not by the presence of data.
            string file = Path.Combine(folder, Path.GetFileName(request.Address));
            return File.Exists(file)
                ? new WebAnswer(WebResult.Success) { Data = File.ReadAllBytes(file) }
                : new WebAnswer(WebResult.ProtocolError) { StatusCode = 404, Data = new byte[100], Error = "404" };
        });
        ConfigUtils.BundleDataPath = "https://files.test/Configs";
        // The packaged manifest still lists the level file, so the loader asks for it and gets the
        // 404. Turns then reads 0 from an absent row, while the other tables load as usual.
        File.Delete(Directory.GetFiles(folder, ConfigStage.Levels + "*").Single());

        game.Start();

        Assert.Equal((0, "Hello", 20), (game.Turns, game.Hello, game.MaxLives));
    }

    /// <summary>
    /// 0 empties the file, 3 keeps its first three bytes, and -9 cuts off its last nine, since
    /// ^-length becomes ^9.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(-9)]
    public void A_damaged_download_is_replaced_by_the_packaged_file(int length)
    {
        using ConfigStage game = new();
        game.Start();
        game.Stage.Step(5);
        // After the first start a copy of the level file is expected in the persistent folder.
        // Single fails unless there is exactly one.
        string file = Directory.GetFiles(ConfigUtils.PersistentDataPath, ConfigStage.Levels + "*").Single();
        byte[] whole = File.ReadAllBytes(file);
        File.WriteAllBytes(file, length < 0 ? whole[..^-length] : whole[..length]);

        game.Start();
        game.Stage.Step(5);

        Assert.Equal(15, game.Turns);
        // Reading 15 could come from the packaged file alone; this shows that the damaged copy on
        // the disk was replaced too.
        Assert.Equal(whole, File.ReadAllBytes(file));
        Assert.Single(game.Stage.Errors, error => error.Contains("Error when deserializing ProgressionLevelConfigDict"));
    }

    [Fact]
    public void Files_from_the_server_take_their_place_and_stay()
    {
        using ConfigStage game = new();
        game.Start();
        // Taken before the delivery and read after it: this table must still say 20 while MaxLives
        // says 30, so a delivery has to put a new table in place and leave the old one alone.
        IDictionary<string, LivesConfig> old = game.Config.Get<LivesConfig>()!;

        // The level file is not sent, so Turns must stay 15. FBUnknown brings an empty file, which
        // must not disturb the other two.
        game.Deliver(
            (ConfigStage.Grouped, ConfigStage.GroupedFile(("default", 30))),
            (ConfigStage.Texts, ConfigStage.TextFile("Good day")),
            ("FBUnknown", []));
        Assert.Equal((15, "Good day", 30, 20), (game.Turns, game.Hello, game.MaxLives, old["default"].MaxLives));

        // Features hear of it at the next change of the screen, and only of what is different.
        Assert.Empty(game.Announced);
        game.ChangeScreen();
        // The second change has nothing new to tell, so Announced must still hold a single entry.
        game.ChangeScreen();
        // SystemConfig travels in the same grouped file but keeps the hash "1", so it does not
        // count as changed. The hash of LivesConfig is made from its rows and differs.
        Assert.Equal(["LivesConfig TextConfig"], game.Announced);

        game.Start();
        Assert.Equal((15, "Good day", 30), (game.Turns, game.Hello, game.MaxLives));
        Assert.Equal("new", game.Loader.GetExistingMetaConfigs()[ConfigStage.Texts]);
        Assert.Equal(8, game.Loader.GetExistingMetaConfigs().Count);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(2)]
    [InlineData(40)]
    public void A_damaged_delivery_changes_nothing(int? length)
    {
        using ConfigStage game = new();
        game.Start();
        // A null length sends an entry without data. Otherwise the first bytes are kept, so the
        // built files must have at least 40 bytes or the range would throw.
        byte[]? Cut(byte[] file) => length is { } left ? file[..left] : null;

        game.Deliver(
            (ConfigStage.Grouped, Cut(ConfigStage.GroupedFile(("default", 30)))),
            (ConfigStage.Texts, Cut(ConfigStage.TextFile("Good day"))));
        Assert.Equal(("Hello", 20), (game.Hello, game.MaxLives));
        game.ChangeScreen();
        Assert.DoesNotContain("LivesConfig", string.Join(' ', game.Announced));

        // The restart shows that the cut files were not kept in a way that lets them win over the
        // packaged ones.
        game.Start();
        Assert.Equal(("Hello", 20), (game.Hello, game.MaxLives));
    }

    [Fact]
    public void A_download_that_can_not_be_read_is_asked_for_again()
    {
        using ConfigStage game = new();
        game.Start();
        game.Deliver((ConfigStage.Levels, ConfigStage.LevelFile(30)));
        Assert.Equal("new", game.Loader.GetExistingMetaConfigs()[ConfigStage.Levels]);
        string file = ConfigUtils.GetFileName(ConfigStage.Levels, "new");
        // Writes over the delivered file under the same name, so the manifest still says "new"
        // while the content is no level table. The next start must notice and stop reporting that
        // hash.
        File.WriteAllBytes(Path.Combine(ConfigUtils.PersistentDataPath, file), new byte[50]);

        game.Start();

        Assert.Equal("", game.Loader.GetExistingMetaConfigs()[ConfigStage.Levels]);
    }

    [Fact]
    public void Workers_read_many_files_at_once_while_the_game_runs()
    {
        using ConfigStage game = new(realWorkers: true);
        game.Start();
        Assert.Equal((15, "Hello", 20), (game.Turns, game.Hello, game.MaxLives));

        List<Task> deliveries = [];
        for (int i = 1; i <= 20; i++)
        {
            // Deliveries are started without waiting for earlier ones, so several can overlap.
            // Each has its own hash and values; the last brings "Hello 20" and 20 + 20 = 40 lives.
            deliveries.Add(game.Loader.ProcessServerConfig(ConfigStage.Pack(
                $"{i}",
                (ConfigStage.Grouped, ConfigStage.GroupedFile(("default", 20 + i))),
                (ConfigStage.Texts, ConfigStage.TextFile($"Hello {i}")))));
            game.Stage.Step();
            // The text row must be readable in each frame, also while another file is being taken
            // in.
            Assert.NotNull(game.Hello);
        }

        game.Await(Task.WhenAll(deliveries));
        // The last delivery sent must win, whatever order the workers finish in. The restart below
        // asks the same of the disk.
        Assert.Equal(("Hello 20", 40), (game.Hello, game.MaxLives));
        Assert.Empty(game.Stage.Errors);

        game.Start();
        Assert.Equal(("Hello 20", 40), (game.Hello, game.MaxLives));
    }

    [Fact]
    public void A_start_after_a_lost_request_waits_for_the_next_answer()
    {
        using ConfigStage game = new();
        // Must be set before Start, which then ends normally but leaves the configuration unloaded
        // until an answer comes. Even an answer without files is enough.
        Preferences.Set("WaitForRPCCallFlag", 1);
        game.Start();
        Assert.False(game.Config.Loaded);

        game.Deliver();
        Assert.True(game.Config.Loaded);

        game.Start();
        // Raising and clearing the flag after loading must not take the loaded state back.
        game.Loader.SetWaitForRPCCallFlag(true);
        game.Loader.SetWaitForRPCCallFlag(false);
        Assert.True(game.Config.Loaded);
    }
}
