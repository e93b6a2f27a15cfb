using System.Collections.Concurrent;
using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Engine.Devices;

/// <summary>Carries a link from a second start of the program to the one that runs with the same data folder.</summary>
/// <remarks>Both ends accept only processes of the same user. A link is one line of text; one byte confirms it.</remarks>
public sealed class LinkPipe : IDisposable
{
    private const int LongestLinkBytes = 8192;
    private const int NameBytes = 8;
    private const byte LineEnd = (byte)'\n';
    private const PipeOptions Options = PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly;

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(3);

    private readonly ConcurrentQueue<string> _links = new();
    private readonly CancellationTokenSource _closing = new();
    private readonly Task _listening;

    /// <summary>Listens on a worker thread. Only the holder of the folder's lock may do so.</summary>
    public LinkPipe(string dataFolder) => _listening = Task.Run(() => ListenAsync(NameOf(dataFolder)));

    /// <summary>Returns false if no running program has confirmed the link within a few seconds.</summary>
    public static async Task<bool> TrySendAsync(string dataFolder, string link)
    {
        using var deadline = new CancellationTokenSource(s_patience);
        using var pipe = new NamedPipeClientStream(".", NameOf(dataFolder), PipeDirection.InOut, Options);
        try
        {
            await pipe.ConnectAsync(deadline.Token).ConfigureAwait(false);
            await pipe.WriteAsync(Encoding.UTF8.GetBytes(link + (char)LineEnd), deadline.Token).ConfigureAwait(false);
            return await pipe.ReadAsync(new byte[1], deadline.Token).ConfigureAwait(false) == 1;
        }
        catch (Exception failure) when (IsPipeFailure(failure))
        {
            return false;
        }
    }

    /// <summary>Returns the oldest link that has come and was not yet taken, or null.</summary>
    public string? Take() => _links.TryDequeue(out string? link) ? link : null;

    public void Dispose()
    {
        _closing.Cancel();
        _listening.Wait(s_patience);
        _closing.Dispose();
    }

    private static string NameOf(string dataFolder)
    {
        string owner = $"{Environment.UserName}\n{Path.TrimEndingDirectorySeparator(Path.GetFullPath(dataFolder))}";
        return "links-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(owner)), 0, NameBytes);
    }

    private static bool IsPipeFailure(Exception failure) =>
        failure is IOException or UnauthorizedAccessException or OperationCanceledException or System.Net.Sockets.SocketException;

    private async Task ListenAsync(string name)
    {
        try
        {
            using var pipe = new NamedPipeServerStream(name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, Options);
            while (!_closing.IsCancellationRequested)
                await ReceiveAsync(pipe);
        }
        catch (Exception failure) when (IsPipeFailure(failure))
        {
            // The game runs without the pipe, and a second start then says that it is running.
        }
    }

    private async Task ReceiveAsync(NamedPipeServerStream pipe)
    {
        try
        {
            await pipe.WaitForConnectionAsync(_closing.Token);
        }
        catch (UnauthorizedAccessException)
        {
            return;
        }

        using var deadline = CancellationTokenSource.CreateLinkedTokenSource(_closing.Token);
        deadline.CancelAfter(s_patience);
        try
        {
            if (await ReadLineAsync(pipe, deadline.Token) is not { } link)
                return;

            _links.Enqueue(link);
            await pipe.WriteAsync(new[] { LineEnd }, deadline.Token);
        }
        catch (Exception failure) when (IsPipeFailure(failure))
        {
            // A sender that stalls or dies must not keep out the next.
        }
        finally
        {
            pipe.Disconnect();
        }
    }

    /// <summary>Returns null if the line is cut off or too long.</summary>
    private static async Task<string?> ReadLineAsync(Stream pipe, CancellationToken cancel)
    {
        byte[] buffer = new byte[LongestLinkBytes];
        for (int length = 0; length < buffer.Length;)
        {
            int count = await pipe.ReadAsync(buffer.AsMemory(length), cancel);
            if (count == 0)
                break;

            length += count;
            if (buffer[length - 1] == LineEnd)
                return Encoding.UTF8.GetString(buffer, 0, length - 1);
        }

        return null;
    }
}
