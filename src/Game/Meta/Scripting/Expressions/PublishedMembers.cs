namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>The declared table of what expressions may use of a <typeparamref name="T"/>.</summary>
/// <remarks>
/// Under the prefix <c>player</c>, a method is <c>player:Name</c> and a property <c>player.Name</c>. The names and types stand in
/// the table, so renaming a member of <typeparamref name="T"/> does not change the language. Overloads keep their order.
/// </remarks>
public sealed class PublishedMembers<T>
{
    private readonly List<(string Suffix, Func<T, ExternalFunction> Bind)> _members = [];

    public PublishedMembers<T> Property<TResult>(string name, Func<T, TResult> read) =>
        Add($".{name}", target => ExternalFunction.Of(() => read(target)));

    public PublishedMembers<T> Function<TResult>(string name, Func<T, TResult> call) =>
        Add($":{name}", target => ExternalFunction.Of(() => call(target)));

    public PublishedMembers<T> Function<T1, TResult>(string name, Func<T, T1, TResult> call) =>
        Add($":{name}", target => ExternalFunction.Of((T1 first) => call(target, first)));

    public PublishedMembers<T> Function<T1, T2, TResult>(string name, Func<T, T1, T2, TResult> call) =>
        Add($":{name}", target => ExternalFunction.Of((T1 first, T2 second) => call(target, first, second)));

    /// <summary>Publishes a method that is called for its effect. As a condition it is false.</summary>
    public PublishedMembers<T> Command(string name, Action<T> call) => Function(name, target =>
    {
        call(target);
        return default(NoValue);
    });

    /// <inheritdoc cref="Command(string, Action{T})"/>
    public PublishedMembers<T> Command<T1>(string name, Action<T, T1> call) => Function(name, (T target, T1 first) =>
    {
        call(target, first);
        return default(NoValue);
    });

    /// <inheritdoc cref="Command(string, Action{T})"/>
    public PublishedMembers<T> Command<T1, T2>(string name, Action<T, T1, T2> call) =>
        Function(name, (T target, T1 first, T2 second) =>
        {
            call(target, first, second);
            return default(NoValue);
        });

    internal IEnumerable<(string Identifier, ExternalFunction Function)> Bind(string prefix, T target) =>
        _members.Select(member => (prefix + member.Suffix, member.Bind(target)));

    private PublishedMembers<T> Add(string suffix, Func<T, ExternalFunction> bind)
    {
        _members.Add((suffix, bind));
        return this;
    }
}
