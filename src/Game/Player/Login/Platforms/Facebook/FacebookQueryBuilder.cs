/*
 * Puts a Graph API query together by appending text, one call after another. The calls go in the
 * order path, Fields, the single fields, AccessToken, EndBuilding. Each field and the token end
 * with a comma, and the last one is cut off where the list ends.
 */
using Tilewind.App.Logging;

namespace Tilewind.Player.Login.Platforms.Facebook;

/// <summary>
/// Builds a Graph API query. A mistake in the order of the calls is logged, and the query is built all the same.
/// </summary>
public sealed class FacebookQueryBuilder
{
    private string _query = "";
    /// <summary>
    /// Set by Fields and kept until the end; it permits fields and tells AccessToken that a
    /// separator is needed.
    /// </summary>
    private bool _buildingFields;

    public static FacebookQueryBuilder StartBuilding() => new();

    public FacebookQueryBuilder My() => Append("me?");

    public FacebookQueryBuilder Friends() => Append("me/friends?");

    public FacebookQueryBuilder InvitableFriends() => Append("/me/invitable_friends?");

    public FacebookQueryBuilder Fields()
    {
        _buildingFields = true;
        return Append("fields=");
    }

    public FacebookQueryBuilder Id() => AppendField("id,");

    public FacebookQueryBuilder FirstName() => AppendField("first_name,");

    public FacebookQueryBuilder LastName() => AppendField("last_name,");

    public FacebookQueryBuilder Name() => AppendField("name,");

    public FacebookQueryBuilder Email() => AppendField("email,");

    public FacebookQueryBuilder SquarePicture(int width, int height) =>
        AppendField($"picture.redirect(false).type(square).width({width}).height({height}),");

    /// <summary>An empty token adds nothing.</summary>
    public FacebookQueryBuilder AccessToken(string? token)
    {
        if (string.IsNullOrEmpty(token))
            return this;

        // Closes the field list: "me?fields=id," becomes "me?fields=id&" before the token is
        // added. Without fields the query still ends in "?" and needs no "&".
        if (_buildingFields)
            _query = WithoutLastComma() + "&";

        return Append($"access_token={token},");
    }

    public string EndBuilding()
    {
        // Catches a query that stops at its path or at "fields=", with nothing after it.
        if (_query is [.., '=' or '?'])
            QzvDebug.LogError(LogCat.Social, $"Failed to build query {_query}");

        return WithoutLastComma();
    }

    /// <summary>
    /// Cuts one comma at most, and leaves other text as it is.
    /// </summary>
    private string WithoutLastComma() => _query.EndsWith(',') ? _query[..^1] : _query;

    private FacebookQueryBuilder AppendField(string field)
    {
        // Only logs; the field is appended even without Fields before it.
        if (!_buildingFields)
            QzvDebug.LogError(LogCat.Social, $"Can not add field to {_query} query, specify fields= first");

        return Append(field);
    }

    private FacebookQueryBuilder Append(string text)
    {
        _query += text;
        return this;
    }
}
