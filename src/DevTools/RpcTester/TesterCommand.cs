using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Backend.Rpc;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;

namespace Tilewind.DevTools.RpcTester;

/// <summary>One command line of a script.</summary>
internal sealed record TesterCommand(Type CommandType, IReadOnlyList<object> Arguments)
{
    /// <summary>As a user id, this device's own user. As an argument of the login, the user who sends it.</summary>
    public const string DefaultUid = "default_uid";

    /// <summary>As an argument of the upload, the running game's save.</summary>
    public const string DefaultSave = "default_save";

    public async Task RunAsync(IContext context, string userId)
    {
        var manager = context.Resolve<RpcCommandManager>();
        object?[] arguments = ReplacePlaceholders(context, userId);
        int fingerprint = new Random(RandomSeeds.Next()).NextSingle().GetHashCode();
        EngineLog.Info($"Sending Command {CommandType.FullName} fingerprint {fingerprint}");
        try
        {
            // A batch goes out under one user id, so the command shares its batch with no other.
            manager.SendAll();
            Task sending = RpcCommands.SendAsync(CommandType, arguments);
            if (!sending.IsCompleted)
            {
                RpcComm.SetUserIdOverride(userId is "" or DefaultUid ? MultiDevice.GetUserId() : userId);
                RpcComm.SetDeviceIdOverride(MultiDevice.GetDeviceId());
                manager.SendAll();
            }

            await sending;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Got exception for {CommandType.FullName} {fingerprint} {failure.Message} {failure.StackTrace}");
        }
    }

    private static byte[]? EncodeSave(IContext context)
    {
        IPlayer player = context.Resolve<IPlayerManager>().Player
            ?? throw new InvalidOperationException("Need to login to use SaveGameCommandV2");
        return context.Resolve<ProtobufSerializer>().SerializeToBytes<PBPlayer, GameSerializer>(player.PlayerDO);
    }

    private object?[] ReplacePlaceholders(IContext context, string userId) =>
    [
        .. Arguments.Select(argument => argument switch
        {
            DefaultUid when CommandType == typeof(LoginCommand) => userId,
            DefaultSave when CommandType == typeof(SaveGameCommandV2) => EncodeSave(context),
            _ => argument,
        }),
    ];
}
