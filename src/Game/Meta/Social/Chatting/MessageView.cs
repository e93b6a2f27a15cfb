using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Player;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>One row of a <see cref="MessageList"/>.</summary>
/// <remarks>All that is seen lies in the body, which is inactive, and loads nothing, while the row is out of sight.</remarks>
public abstract class MessageView : ContextedUiBehaviour, IMessageView
{
    protected const float AvatarSize = 112;

    /// <summary>Where the bubbles of other players begin.</summary>
    protected const float BubbleLeft = 128;

    protected const float CardWidth = TeamLook.RowWidth - BubbleLeft;

    private const double HideSeconds = 0.18;
    private const float HiddenScale = 0.7f;

    [Authored]
    private SceneObject _body = null!;

    [Authored]
    private UiImage _bubble = null!;

    [Authored]
    private AsyncAvatar _asyncAvatar = null!;

    private Action? _refreshCallback;
    private bool _hasAvatar;

    public UiRect RectTransform => (UiRect)Transform;

    public ChatMessage Message { get; private set; } = null!;

    /// <summary>The sender is left out, since the row above is by the same one.</summary>
    public bool IsHeadless { get; private set; }

    public bool IsOwn { get; private set; }

    public float Height { get; private set; }

    public bool IsVisible => _body.ActiveSelf;

    internal SceneObject Body => _body;

    protected UiImage Bubble => _bubble;

    protected IChatManager ChatManager { get; private set; } = null!;

    protected ILocalizationManager Localization { get; private set; } = null!;

    protected virtual bool ShowsSender => !IsHeadless && !IsOwn;

    /// <summary>Shows a message, or its new state. The list has to be arranged afterwards.</summary>
    public void Setup(ChatMessage message, bool isHeadless)
    {
        LazyInit();
        (Message, IsHeadless, IsOwn) = (message, isHeadless, ChatManager.IsLocalUser(message.Sender?.Id));
        _bubble.Sprite = LookPictures.Find(IsOwn ? "row-own" : "row");
        _asyncAvatar.SceneObject.SetActive(ShowsSender);
        Height = Fill();
        _body.Transform.PlaceAt(0, 0, TeamLook.RowWidth, Height);
        if (IsVisible)
            OnSeen();
    }

    /// <param name="refreshCallback">Runs when the row has changed its height by itself.</param>
    public void SetupLayoutRefreshCallback(Action refreshCallback) => _refreshCallback = refreshCallback;

    public void SetVisible(bool isVisible)
    {
        if (isVisible == IsVisible)
            return;

        _body.SetActive(isVisible);
        if (isVisible)
            OnSeen();
    }

    public virtual void SetupTimestamp()
    {
    }

    public virtual void SetConnectionState(bool isConnected)
    {
    }

    /// <summary>Lets a row that has just arrived grow and fade in.</summary>
    public void Appear()
    {
        SetPresence(0);
        Tweens.Value(0, 1, HideSeconds, SetPresence, this).WithEase(Ease.OutCubic);
    }

    /// <summary>Shrinks and fades the row. One that is out of sight goes at once.</summary>
    public void HideAndDestroy()
    {
        if (!IsVisible || !ActiveAndEnabled)
        {
            Discard();
            return;
        }

        SceneObject.GetOrAdd<UiGroup>().BlocksPointer = false;
        Tweens.Value(1, 0, HideSeconds, SetPresence, this).WhenDone(Discard);
    }

    /// <summary>Ends the row without an animation.</summary>
    public virtual void Discard() => SceneObject.DestroyNow();

    /// <summary>Builds a hidden template with an avatar and a bubble, which is as wide as a card.</summary>
    /// <param name="build">Fills the bubble; places count from its middle.</param>
    protected static T Build<T>(UiBuilder ui, SceneObject parent, float height, Action<T, SceneObject> build)
        where T : MessageView, new()
    {
        SceneObject root = ui.Object(parent, typeof(T).Name);
        root.SetActive(false);
        MessageView view = root.Add<T>();
        view._body = ui.Object(root, "Body");
        view._body.SetActive(false);
        view._asyncAvatar = ui.PlayerAvatar(view._body, "Avatar", AvatarSize);
        view._asyncAvatar.Transform.PlaceAt(0, 0, AvatarSize, AvatarSize);
        view._bubble = ui.Piece(view._body, "Bubble", "row", scale: 1);
        view._bubble.Transform.PlaceCenteredAt(BubbleLeft, 0, CardWidth, height);
        build((T)view, view._bubble.SceneObject);
        return (T)view;
    }

    /// <summary>Fills the row from <see cref="Message"/> and returns its height.</summary>
    protected abstract float Fill();

    /// <summary>Fills the row again after it has changed by itself, and lets the list make room for it.</summary>
    protected void Resize()
    {
        Setup(Message, IsHeadless);
        _refreshCallback?.Invoke();
    }

    /// <summary>Undoes the hide animation, for a row that is used again.</summary>
    protected void RestoreAppearance()
    {
        this.StopTweens();
        SetPresence(1);
        SceneObject.Get<UiGroup>()!.BlocksPointer = true;
    }

    /// <summary>Runs when the row comes into sight, and when it changes there.</summary>
    protected virtual void OnSeen()
    {
        SetupTimestamp();
        if (_hasAvatar || !ShowsSender)
            return;

        _hasAvatar = true;
        _asyncAvatar.Setup(new AvatarInfo(Message.Sender?.Pic, ""));
    }

    protected override void InitWithContextInternal(IContext context) =>
        (ChatManager, Localization) = (context.Resolve<IChatManager>(), context.Resolve<ILocalizationManager>());

    /// <param name="share">From 0 for a row that is gone to 1 for one that is fully there.</param>
    private void SetPresence(float share)
    {
        SceneObject.GetOrAdd<UiGroup>().Alpha = share;
        _bubble.Transform.LocalScale = new Vector3(float.Lerp(HiddenScale, 1, share));
    }
}
