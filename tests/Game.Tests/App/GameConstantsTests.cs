/*
 * Checks where the service addresses and keys come from. GameConstants reads the current
 * ServiceSettings, picks the server by the selected environment and lets a stored preference
 * override it. ServiceSettings.Read merges a JSON file with variables, of which the variables win.
 */
using System.Collections;
using Engine.Storage;
using Engine.Testing;
using Tilewind.App.Constants;

namespace Tilewind.Tests.App;

public class GameConstantsTests
{
    [Fact]
    public void No_address_outside_is_a_default()
    {
        using TestStage stage = new();
        ServiceSettings.Current = new ServiceSettings();
        // Joining the three addresses checks them in one comparison, since a single one that is
        // set would show up in the result.
        Assert.Equal("", GameConstants.RPCServerURL + GameConstants.ConfigsCacheUrl + GameConstants.AssetBundlesBaseDownloadUrl);
        Assert.Equal("", GameConstants.DeduriAvatarUrl);
    }

    [Theory]
    [InlineData(EnvType.Dev, "dev/")]
    [InlineData(EnvType.Staging, "staging/")]
    [InlineData(EnvType.Prod, "prod/")]
    public void The_environment_chooses_the_server(EnvType environment, string address)
    {
        using TestStage stage = new();
        ServiceSettings.Current = new() { DevServer = "dev/", StagingServer = "staging/", ProdServer = "prod/" };
        AppDefinesConverter.SelectEnvType(environment);
        Assert.Equal(address, GameConstants.RPCServerURL);

        // The stored address replaces the server of whichever environment is selected, without a
        // new selection.
        Preferences.Set("Server/URL", "mine/");
        Assert.Equal("mine/", GameConstants.RPCServerURL);
    }

    [Theory]
    [InlineData("""{ "prodServer": "file/", "BugsnagApiKey": "key" }""", "variable/", "key", 0)]
    [InlineData("""{ "BugsnagApiKey": null }""", "variable/", "", 0)]
    [InlineData("""{ "BugsnagApiKey": key-without-quotes }""", "variable/", "", 1)]
    public void Variables_come_before_the_file_and_no_secret_is_logged(string content, string server, string key, int errors)
    {
        using TestStage stage = new();
        string file = Path.Combine(GameFolders.Data, ServiceSettings.FileName);
        File.WriteAllText(file, content);

        // The table takes the place of the process's environment variables, so the test changes
        // nothing outside itself.
        var settings = ServiceSettings.Read(file, new Hashtable { ["TILEWIND_PRODSERVER"] = "variable/" });

        Assert.Equal((server, key), (settings.ProdServer, settings.BugsnagApiKey));
        // A null key is no error. Text that is not valid JSON logs one error, and the variable is
        // still applied.
        Assert.Equal(errors, stage.Errors.Count);
        // The parser's own message could quote the broken text, so the log must not contain the
        // start of the unquoted value.
        Assert.DoesNotContain(stage.Errors, error => error.Contains("key-", StringComparison.Ordinal));
    }
}
