using Tilewind.Core.Pools;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A gift from the server to the whole team, which names its own reward. The views come from a pool.</summary>
public sealed class CommunityGiftMessageView : GiftMessageView, IPoolItem
{
    public override void Discard() => SceneObject.Release();

    public void OnInstantiate()
    {
    }

    public void OnSpawn()
    {
    }

    public void OnRelease()
    {
        ResetGift();
        RestoreAppearance();
        SetVisible(false);
    }

    protected override string Describe() => Localization.getLocalizedText("TEAM_CHAT_COMMUNITY_GIFT");
}
