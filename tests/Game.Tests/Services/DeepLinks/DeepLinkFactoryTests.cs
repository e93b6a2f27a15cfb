/*
 * Checks how links are read, filtered and passed on. The factory turns an address into a typed
 * link, or into one without an address if it is malformed. The providers collect links that arrive
 * before they are initialized and hand them to a notifier afterwards, without repeats and in
 * order. Avatars taken from a link are held to built-in names and the configured picture server.
 */
using Engine.Devices;
using Engine.Testing;
using Tilewind.App.Constants;
using Tilewind.Content;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.DeepLinks.Sharing;

namespace Tilewind.Tests.Services.DeepLinks;

public class DeepLinkFactoryTests
{
    /// <summary>
    /// Letter case does not matter. In the third row the link type wins over the feature; in the
    /// fourth "store" is no known link type, so the feature decides.
    /// </summary>
    [Theory]
    [InlineData("TILEWIND://Gift?uid=7", DeepLinkType.GenericGift)]
    [InlineData("tilewind://gift", DeepLinkType.GenericGift)]
    [InlineData("https://example.com/?link_type=invite&feature=gift#games", DeepLinkType.Invite)]
    [InlineData("https://example.com/?link_type=store&feature=MODAL", DeepLinkType.Modal)]
    [InlineData("tilewind://store?x=1", DeepLinkType.None)]
    public void The_kind_comes_from_the_host_then_the_link_type_then_the_feature(string url, DeepLinkType type)
    {
        DeepLinkData link = DeepLinkFactory.GenerateFromUrl(url);

        Assert.Equal((url, type), (link.Url, link.Type));
    }

    /// <summary>
    /// A link needs a scheme, and every part of its query needs a key and a value: "action" has no
    /// value, and the last "&amp;" is followed by nothing.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("gift?uid=7")]
    [InlineData("tilewind://promo?action")]
    [InlineData("tilewind://promo?action=a&")]
    public void A_malformed_link_is_no_link(string url) => Assert.Null(DeepLinkFactory.GenerateFromUrl(url).Url);

    /// <summary>
    /// The whole host has to match. The third address merely begins like the server's, and in the
    /// fourth the part before "@" is user information, so the host is evil.test.
    /// </summary>
    [Theory]
    [InlineData("avatar_toad", true)]
    [InlineData("https://pictures.example.com/faces/a.png", true)]
    [InlineData("https://pictures.example.com.evil.test/a.png", false)]
    [InlineData("https://pictures.example.com@evil.test/a.png", false)]
    [InlineData("file:///etc/passwd", false)]
    public void An_avatar_is_built_in_or_on_our_server(string avatar, bool isKept)
    {
        using var stage = new TestStage();
        ServiceSettings.Current = new ServiceSettings { PictureServer = "https://pictures.example.com/" };

        Assert.Equal(isKept ? avatar : GenericResourceProvider.DefaultAutoAvatar, LinkInput.TrustedAvatar(avatar));
    }

    [Fact]
    public void A_link_of_the_short_link_domain_arrives_once_and_resolved()
    {
        using var stage = new TestStage();
        ServiceSettings.Current = new ServiceSettings { DynamicLinkDomain = "short.example.com" };
        AppEvents.LaunchLink = "https://short.example.com/x?feature=gift";
        var resolver = new SingularDeeplinkProvider(new LocalAttributionLinks());
        var received = new Notifier();
        // The same link is resolved twice before anyone listens, and its address is
        // percent-encoded. It must arrive once and decoded.
        for (int i = 0; i < 2; i++)
            resolver.OnLinkResolved("""{ "url": "tilewind%3A%2F%2Fgift%3Fuid%3D7" }""");

        // The launch link is on the short link domain, so this provider has to leave it to the
        // resolver; otherwise two links would arrive.
        new ApplicationDeepLinkProvider().Initialize(received);
        resolver.Initialize(received);

        Assert.Equal([("tilewind://gift?uid=7", DeepLinkSource.Singular)], received);
    }

    [Fact]
    public void Links_opened_while_the_game_loads_all_arrive_after_the_launch_link()
    {
        using var stage = new TestStage();
        AppEvents.LaunchLink = "tilewind://gift?uid=1";
        AppEvents.OpenLink("tilewind://gift?uid=2");
        AppEvents.OpenLink("tilewind://gift?uid=3");
        var received = new Notifier();
        var provider = new ApplicationDeepLinkProvider();

        provider.Initialize(received);
        // Gaining focus looks for links again and must not deliver any a second time.
        provider.OnApplicationFocus(hasFocus: true);

        // The last character of each address is its uid, which is enough to compare the order.
        Assert.Equal(["1", "2", "3"], received.Select(static link => link.Item1[^1..]));
    }

    /// <summary>
    /// Being a list itself, the notifier can be compared directly with the expected links.
    /// </summary>
    private sealed class Notifier : List<(string, DeepLinkSource)>, IDeepLinkNotifier
    {
        public void Notify(string url, DeepLinkSource source) => Add((url, source));
    }
}
