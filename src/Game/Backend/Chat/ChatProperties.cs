namespace Tilewind.Backend.Chat;

/// <summary>The keys of <see cref="ChatMessage.AdditionalProperties"/> that the chat manager sets or reads.</summary>
public static class ChatProperties
{
    /// <summary>Tells a posted message from all others. If it has a placeholder, this is the placeholder's id.</summary>
    public const string LocalMessageId = "localMessageId";

    public const string Country = "country";
    public const string ProductId = "product_id";
    public const string IceBreakerQuestionUid = "ice_breaker_question_uid";

    // A confirmed placeholder has these three. They are never posted.
    public const string IsConfirmed = "isConfirmed";
    public const string IsServerMessage = "isServerMessage";
    public const string ResponseData = "responseData";
}
