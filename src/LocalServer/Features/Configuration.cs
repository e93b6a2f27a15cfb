/*
 * Answers requests for the server time, configuration files and global properties. FindMissing
 * picks the files for both the Configs command and the "config" form request, which differ in how
 * they shape the answer. PropertiesOf collects the overrides from the world's features, for the
 * script and for the sign-in answer alike.
 */
using Tilewind.Formats.Messages.Rpc;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features;

/// <summary>Tells the time, and delivers configuration files and the overrides that features add.</summary>
public sealed class Configuration : ServerFeature
{
    protected internal override void Register(Routes routes)
    {
        routes.Operation("time", "ReadServerTime", _ => new { server_time = World.NowMilliseconds });
        routes.Script("/configs/LoadConfigs", call => new { data = new { GlobalProperties = PropertiesOf(call.Player) } });
        routes.Command<Configs>((call, message) =>
        {
            message.UserExists = call.HasPlayer;
            // With client configs { a: "", b: "x1" } only a is read, since b has a version. A name
            // for which ReadConfig returns null is left out.
            message.ConfigsResponse = FindMissing(message.ClientConfigs)
                .ToDictionary(static file => file.Name!, static file => (ConfigVersionInfo?)file);
            // This must follow the query above, which reads the same dictionary; ToDictionary has
            // already run it to its end.
            message.ClientConfigs = null;
        });
        routes.FormRequest("config", call => FindMissing(call.Optional<Dictionary<string, string>>("client_configs"))
            .ToDictionary(
                static file => file.Name!, static file => new { filename = file.Filename, hash = file.Hash, data = file.Data }));
    }

    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer) =>
        answer["GlobalProperties"] = PropertiesOf(player);

    /// <summary>
    /// The server's files are those that came with the game, so they are news only to a client that has no version.
    /// </summary>
    private IEnumerable<ConfigVersionInfo> FindMissing(Dictionary<string, string>? clientHashes) => (clientHashes ?? [])
        .Where(static config => string.IsNullOrEmpty(config.Value))
        .Select(config => World.Tables.ReadConfig(config.Key))
        .OfType<ConfigVersionInfo>();

    private Dictionary<string, object> PropertiesOf(Account player)
    {
        Dictionary<string, string> properties = [];
        foreach (ServerFeature feature in World.Features)
            feature.AddGlobalProperties(player, properties);

        // The name is given twice, as key and inside the value: a = "1" becomes a: { name: "a",
        // value: "1" }.
        return properties.ToDictionary(
            static property => property.Key, static property => (object)new { name = property.Key, value = property.Value });
    }
}
