namespace Tilewind.Meta.Social.Inbox;

/// <summary>The outcomes of a gift action.</summary>
public enum InfoModalType
{
    SendActionSuccess = 0,
    AcceptActionSuccess = 1,
    AskActionSuccess = 2,
    GiftActionFail = 3,
}
