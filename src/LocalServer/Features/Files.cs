/*
 * Uploading takes two calls: PrepareUpload checks the announced size and the name and hands out an
 * upload id, then TakeUpload exchanges that id and the content for a download address. Add does
 * the storing and can also be called directly by other features. The content goes to the store,
 * while the owner and the shareable flag go to the shared state under the same id, which the
 * download route consults before it reads the store. Pending uploads are held only in this object.
 */
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>
/// Takes uploads and serves them. A file is stored under a hash, so the name that a client gives never becomes a path.
/// </summary>
public sealed class Files : ServerFeature
{
    /// <summary>
    /// 50 * 2^20, which is 52,428,800 bytes.
    /// </summary>
    public const int LargestFileBytes = 50 << 20;

    private const string Service = "file";
    private const string PathPrefix = "files/";
    private const string StorePrefix = "file-";
    private const int IdLength = 32;

    private static readonly StateKey<Dictionary<string, StoredFile>> s_files = new("files");

    private readonly Dictionary<string, Upload> _uploads = [];
    private int _uploadCount;

    /// <summary>Stores a file for any player, in place of one of the same name, and returns its address.</summary>
    public string Add(string ownerId, string name, byte[] content, bool isShareable = true)
    {
        // The same owner and name give the same id, so a second call overwrites both the content
        // and the entry.
        string id = IdOf(ownerId, name);
        World.Options.Store.Write(StorePrefix + id, content);
        State.Shared(s_files)[id] = new StoredFile(ownerId, isShareable);
        // The extension is only for the address. The store key has none, and the download route
        // cuts it off again.
        return World.Options.Address + PathPrefix + id + ExtensionOf(content);
    }

    protected internal override void Register(Routes routes)
    {
        routes.Operation(Service, "PrepareUpload", PrepareUpload);
        routes.Operation(Service, "Upload", TakeUpload);
        routes.Download(PathPrefix, path =>
        {
            string id = path.Split('.')[0];
            // An unknown id and a file that is not shareable both end in null, so the caller can't
            // tell them apart.
            bool isServed = State.Shared(s_files).GetValueOrDefault(id) is { IsShareable: true };
            return isServed ? World.Options.Store.Read(StorePrefix + id) : null;
        });
    }

    protected internal override void OnWiping(Account player)
    {
        Dictionary<string, StoredFile> files = State.Shared(s_files);
        // The ids are copied to a list first, because the loop removes entries from the dictionary
        // that the query reads.
        foreach (string id in files.Keys.Where(id => files[id].OwnerId == player.Id).ToList())
        {
            files.Remove(id);
            World.AfterCommit(() => World.Options.Store.Delete(StorePrefix + id));
        }
    }

    /// <summary>Detects the file type from the content, because the JPEG cover of a GIF is named after the GIF.</summary>
    private static string ExtensionOf(byte[] content) => content switch
    {
        [0x89, (byte)'P', (byte)'N', (byte)'G', ..] => ".png",
        [0xff, 0xd8, ..] => ".jpg",
        [(byte)'G', (byte)'I', (byte)'F', ..] => ".gif",
        _ => "",
    };

    private static string IdOf(string ownerId, string name) => Accounts.KeyOf($"{ownerId}/{name}")[..IdLength];

    private object PrepareUpload(ServerCall call)
    {
        string name = $"{call.Text("cloudPath")}/{call.Text("cloudFilename")}";
        var upload = new Upload(call.Player.Id, name, call.Int("size"), call.Flag("shareable"));
        // Since zero is refused here, a missing content can't match the size in TakeUpload.
        Refusal.Unless(upload.Size is > 0 and <= LargestFileBytes, Reason.BadInput, "The file is empty or too large");
        bool isTaken = State.Shared(s_files).ContainsKey(IdOf(upload.OwnerId, name));
        Refusal.Unless(!isTaken || call.Flag("replaceIfExists"), Reason.NotAllowed, "There is a file of this name");

        string uploadId = $"u{++_uploadCount}";
        _uploads[uploadId] = upload;
        return new { fileDetails = new { uploadId } };
    }

    private object TakeUpload(ServerCall call)
    {
        string uploadId = call.Text("uploadId");
        Upload? upload = _uploads.GetValueOrDefault(uploadId);
        // An unknown id gives a null owner, which fails the comparison too, so the upload is not
        // null below.
        Refusal.Unless(upload?.OwnerId == call.Player.Id, Reason.MissingRecord, "There is no such upload");
        // An upload id is good for one attempt: content of the wrong length uses it up as well.
        _uploads.Remove(uploadId);
        byte[]? content = call.Optional<byte[]>("content");
        Refusal.Unless(content?.Length == upload!.Size, Reason.BadInput, "The file is not as long as announced");
        string downloadUrl = Add(upload.OwnerId, upload.Name, content!, upload.IsShareable);
        return new { fileDetails = new { uploadId, downloadUrl } };
    }

    private sealed record StoredFile(string OwnerId, bool IsShareable);

    private sealed record Upload(string OwnerId, string Name, int Size, bool IsShareable);
}
