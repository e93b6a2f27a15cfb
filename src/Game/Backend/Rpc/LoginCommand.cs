/*
 * Copies eight positional arguments into the login message. Callers must keep the order used in
 * Parse: each value is cast to a string, so two swapped strings would pass unnoticed.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Logs in at the game server.</summary>
public sealed class LoginCommand : RpcCommand<Login>
{
    public override int GetExpectedArgumentsCount() => 8;

    protected override void Parse(object?[] arguments)
    {
        Dto.Uid = (string?)arguments[0];
        Dto.FbId = (string?)arguments[1];
        Dto.AppleId = (string?)arguments[2];
        Dto.AppleIdToken = (string?)arguments[3];
        Dto.LineId = (string?)arguments[4];
        Dto.LineToken = (string?)arguments[5];
        Dto.GoogleId = (string?)arguments[6];
        Dto.GoogleToken = (string?)arguments[7];
    }
}
