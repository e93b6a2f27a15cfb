/*
 * Sends the link as the caller gave it: Parse neither checks its form nor rejects null.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Redeems a shared link.</summary>
public sealed class SocialUseLinkCommand : RpcCommand<SocialUseLink>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.LinkUrl = (string?)arguments[0];
}
