using System.Text.Json;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Players;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player;

namespace Tilewind.Backend;

/// <summary>
/// Writes and reads samples of the messages of the start. The first use of each costs the runtime tens of milliseconds, which a
/// worker can spend while the main thread opens the window.
/// </summary>
public static class BackendWarmUp
{
    private const string RecordsNamespace = "Tilewind.Backend.Records";

    private const string SignInReply = """
        {"status":200,"data":{"sessionId":"s","profileId":"p","server_time":1,"AdminGifts":{},"GlobalProperties":{},"TeamData":[],
        "summaryFriendData":{"Trophies":1,"HelpCount":1,"InstallDate":1,"IsBot":false}}}
        """;

    private const string AvatarsReply = """
        {"status":200,"data":{"success":true,"response":{"userExportDataList":[{"summaryFriendData":{"Trophies":1}}]}}}
        """;

    public static void Run()
    {
        var serializer = new RpcSerializer();
        var configs = new Configs { ClientConfigs = new() { ["name"] = "hash" }, ResponseStatus = new Response() };
        serializer.Decode<CommandBatch>(
            serializer.Encode(new CommandBatch { Commands = new() { ["name"] = configs }, Payload = new Payload() }));

        var profile = new Dictionary<string, object?> { ["text"] = "", ["integer"] = 1, ["number"] = 1.0, ["flag"] = true };
        var extraJson = new Dictionary<string, object?> { ["profile"] = profile, ["progress"] = PlayerProgress.Default };
        BrainCloudClient.Rehearse(new SignInRequest { extraJson = extraJson }, SignInReply);
        JsonSerializer.Deserialize<BCAuthResponse>(SignInReply, GameJson.Options);
        JsonSerializer.Deserialize<BCTimeResponse>(SignInReply, GameJson.Options);
        _ = JsonSerializer.Deserialize<BCFetchUserAvatarsResponse>(AvatarsReply, GameJson.Options)?.IsSuccess;
    }

    /// <summary>Has the serialiser work out every record of the backend, which it would otherwise do in mid-play.</summary>
    public static void PrepareRecords()
    {
        foreach (Type type in typeof(BackendWarmUp).Assembly.GetExportedTypes())
        {
            if (type is { IsAbstract: false, IsEnum: false, IsByRefLike: false, ContainsGenericParameters: false }
                && type.Namespace?.StartsWith(RecordsNamespace, StringComparison.Ordinal) == true)
                GameJson.Options.GetTypeInfo(type);
        }

        // The upload after each level is made of structs, whose converters are only compiled when they run.
        BrainCloudExtensions.ToJson(new BCPlayerProgress(new(PlayerProgress.Default, ""), Profile: null));
    }
}
