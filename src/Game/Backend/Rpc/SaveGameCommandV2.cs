/*
 * Fills the upload request from four positional arguments.
 */
using System.Globalization;
using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc;

/// <summary>Uploads an encoded save game.</summary>
public sealed class SaveGameCommandV2 : RpcCommand<SaveGame>
{
    public override int GetExpectedArgumentsCount() => 4;

    protected override void Parse(object?[] arguments)
    {
        Dto.Data = (byte[]?)arguments[0];
        Dto.SaveNumber = (int)arguments[1]!;
        // Convert accepts other number types and numeric text, and turns null into 0; the casts
        // around it need exactly an int and a bool.
        Dto.ClientSaveGameCreationTimeStamp = Convert.ToInt64(arguments[2], CultureInfo.InvariantCulture);
        Dto.IntentionalForceSave = (bool)arguments[3]!;
    }
}
