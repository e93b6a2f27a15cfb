using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Wire;
using Tilewind.LocalServer.Hosting;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Saving;

namespace Tilewind.DevTools.Debugging.Saves;

/// <summary>Moves a saved game between a slot's data file and the running game.</summary>
internal sealed class SlotTransfer(IContext context, LocalSavesManager slots)
{
    private const double BackdatingSeconds = 60;

    private readonly ProtobufSerializer _serializer = new();
    private readonly PlayerManager _playerManager = (PlayerManager)context.Resolve<IPlayerManager>();
    private readonly AccountManager _accountManager = (AccountManager)context.Resolve<IAccountManager>();
    private readonly BrainCloudManager _brainCloudManager = context.Resolve<BrainCloudManager>();

    /// <summary>Writes the running game into a file of the slot folder. Its save time there is in ticks.</summary>
    public bool TrySaveGameStateInFileName(string fileName, out string lastLevel)
    {
        lastLevel = context.Resolve<ILocationManager>().MainProgressionLocation.GetHighestPassedLevelUid();
        context.Resolve<IWalletManager>().Balance.SaveWallet();
        if (_playerManager.Player is not { } player || Parse(Serialize(player.PlayerDO)) is not { } copy)
            return false;

        copy.SaveTime = GameLoop.Current.Clock.GetUtcNow().UtcTicks;
        slots.WriteSaveFile(fileName, Serialize(copy));
        return true;
    }

    /// <summary>Puts a slot's game in place of the local save file, and returns whether it was stored.</summary>
    public async Task<bool> TryLoadSaveGameToLocalStorage(byte[] bytes) =>
        ParseForLoading(bytes) is { } save && await LocalGameSave.TryStoreAsync(Serialize(save));

    /// <summary>Replaces the running game's player and saves it. The screens show the old player until a restart.</summary>
    public async Task<bool> TryLoadSaveGameIntoRuntimeState(byte[] bytes)
    {
        if (ParseForLoading(bytes) is not { } save)
            return false;

        await _accountManager.SelectRemoteStorage(new Player.Player(save), isSameAccount: false);

        // A server copy with more levels would replace the slot's game at the next sign-in.
        if (_brainCloudManager.ProfileId is { Length: > 0 } profileId)
            StandInHost.Current?.Run(world => world.Feature<LocalServer.Features.Progress>().DropSave(profileId));

        _playerManager.SendAppToBackground();
        return true;
    }

    private byte[] Serialize(PBPlayer save) => _serializer.SerializeToBytes<PBPlayer, GameSerializer>(save) ?? [];

    private PBPlayer? ParseForLoading(byte[] bytes)
    {
        PBPlayer? save = Parse(bytes);
        save?.SaveTime = Util.UnixUtcTimestamp() - BackdatingSeconds;
        return save;
    }

    /// <summary>Returns null, with an error in the log, if the bytes are no saved game.</summary>
    private static PBPlayer? Parse(byte[] bytes)
    {
        try
        {
            if (bytes.Length > 0)
                return Proto.Deserialize<PBPlayer>(bytes);

            EngineLog.Error("The slot holds no saved game");
        }
        catch (InvalidMessageException failure)
        {
            EngineLog.Error($"The slot's saved game is damaged: {failure.Message}");
        }

        return null;
    }
}
