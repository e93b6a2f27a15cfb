using Tilewind.Backend.Chat;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A row of any kind that a <see cref="MessageList"/> can place, cull and remove.</summary>
public interface IMessageView
{
    UiRect RectTransform { get; }

    ChatMessage Message { get; }

    float Height { get; }

    /// <summary>Tells the row whether it lies in the visible part of the list.</summary>
    void SetVisible(bool isVisible);

    /// <summary>Lets a row with a server action refresh its button.</summary>
    void SetConnectionState(bool isConnected);

    /// <summary>Removes the row, with its animation.</summary>
    void HideAndDestroy();
}
