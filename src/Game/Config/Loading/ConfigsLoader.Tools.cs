using FBConfig;
using Tilewind.App.Languages;
using Tilewind.Backend.FormPost;
using Tilewind.Config.Resolvers;
using Tilewind.Core.Files;

namespace Tilewind.Config.Loading;

// Tools fetch files by the older kind of request and put them among those that come with the game.
public sealed partial class ConfigsLoader
{
    private const string RequiredFiles = "RequiredFilesConfig";

    /// <summary>False in a tool. The files of a game that is played are never replaced in this way.</summary>
    public bool IsPlaying { get; init; } = true;

    /// <summary>Asks for files that are newer than those on the device.</summary>
    public void AddLoadRequest(IRPCService rpcServer)
    {
        _configManifest.Load(async: false).Forget();
        AddRequest(rpcServer, [LanguageHelper.GetSystemLanguageTextConfigName()], GetHash);
    }

    /// <summary>Asks for all files, in all languages.</summary>
    public void AddLoadRequestInitialConfig(IRPCService rpcServer)
    {
        RefuseInPlayMode(nameof(AddLoadRequestInitialConfig));
        _configManifest.Load(async: false).Forget();
        AddRequest(rpcServer, LanguageHelper.GetQPLanguages().Values.Select(LanguageHelper.GetTextConfigName), static _ => "");
    }

    internal void OnConfigLoaded(RPCResponse response)
    {
        RefuseInPlayMode(nameof(OnConfigLoaded));
        var result = (IReadOnlyDictionary<string, object?>?)response.Result;
        if (!response.Success || result is null)
            return;

        IEnumerable<IConfigResolver> texts = result.Keys
            .Where(name => name.StartsWith(ConfigUtils.GetKey<TextConfig>(), StringComparison.Ordinal))
            .Select(name => new FlatBufferConfigResolver<TextConfigDict, TextConfig, TextConfigT>(name));

        foreach (IConfigResolver resolver in _configTypes.Concat(texts))
            TakeIntoPackage(resolver, result);

        _configManifest.Save(ConfigUtils.BundleDataPath);
    }

    private void AddRequest(IRPCService rpcServer, IEnumerable<string> texts, Func<string, object> findHash)
    {
        Dictionary<string, object> configs = _configTypes
            .Select(resolver => resolver.GetName())
            .Append(RequiredFiles)
            .Concat(texts)
            .ToDictionary(name => name, findHash);

        rpcServer.AddRequest(RPCFactory.Config(configs, OnConfigLoaded));
    }

    /// <summary>A file that fails is logged, and the others are taken all the same.</summary>
    private void TakeIntoPackage(IConfigResolver resolver, IReadOnlyDictionary<string, object?> result)
    {
        try
        {
            resolver.EnsureInit(_configManifest);
            resolver.ChangeFileStorage(new FileStorage(ConfigUtils.BundleDataPath));
            resolver.Parse(result, fromServer: false);
            _config.AddConfig(resolver.GetName(), resolver, isUpdate: false);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }

    private void RefuseInPlayMode(string operation)
    {
        if (IsPlaying)
            throw new InvalidOperationException($"{operation} should not be called in play mode.");
    }
}
