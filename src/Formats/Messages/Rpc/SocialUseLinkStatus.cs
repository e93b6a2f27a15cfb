namespace Tilewind.Formats.Messages.Rpc;

public enum SocialUseLinkStatus
{
    SocialUseLinkStatusSuccess = 0,
    SocialUseLinkStatusAlreadyUsed = 1,
}
