using Tilewind.Formats.Messages.Rpc;
using Tilewind.LocalServer.Channels;

namespace Tilewind.LocalServer;

/// <summary>The handlers of all calls, by name. A call without a handler is refused.</summary>
public sealed class Routes
{
    private readonly Dictionary<string, Func<ServerCall, object?>> _backend = [];
    private readonly Dictionary<string, Func<ServerCall, object?>> _forms = [];
    private readonly Dictionary<Type, Action<ServerCall, CommandBase>> _commands = [];
    private readonly List<(string Prefix, Func<string, byte[]?> Find)> _downloads = [];

    /// <summary>A script of the backend service. The handler returns the script's result; null is an empty one.</summary>
    public void Script(string name, Func<ServerCall, object?> handler) => Operation(BackendChannel.ScriptService, name, handler);

    /// <summary>An operation of the backend service. The handler returns the reply's "data".</summary>
    public void Operation(string service, string name, Func<ServerCall, object?> handler) =>
        _backend.Add($"{service}/{name}", handler);

    /// <summary>A request of the form-post channel.</summary>
    public void FormRequest(string name, Func<ServerCall, object?> handler) => _forms.Add(name, handler);

    /// <summary>An RPC command. The handler fills in the message's answer; several features can each add their share.</summary>
    public void Command<T>(Action<ServerCall, T> handler)
        where T : CommandBase =>
        _commands[typeof(T)] = _commands.GetValueOrDefault(typeof(T)) + ((call, message) => handler(call, (T)message));

    /// <summary>
    /// Serves public files. The handler gets the path after the prefix, and returns null if there is no such file.
    /// </summary>
    public void Download(string pathPrefix, Func<string, byte[]?> handler) => _downloads.Add((pathPrefix, handler));

    internal Func<ServerCall, object?> FindOperation(string service, string name) =>
        _backend.GetValueOrDefault($"{service}/{name}") ?? throw Unknown(name);

    internal Func<ServerCall, object?> FindFormRequest(string name) => _forms.GetValueOrDefault(name) ?? throw Unknown(name);

    internal Action<ServerCall, CommandBase> FindCommand(Type message) =>
        _commands.GetValueOrDefault(message) ?? throw Unknown(message.Name);

    internal byte[]? FindDownload(string path) => _downloads
        .Where(download => path.StartsWith(download.Prefix, StringComparison.Ordinal))
        .Select(download => download.Find(path[download.Prefix.Length..]))
        .FirstOrDefault();

    private static Refusal Unknown(string name) => new(Reason.UnknownCall, $"Nothing answers '{name}'");
}
