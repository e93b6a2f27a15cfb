/*
 * Lets an object take its assets manager through a call.
 */
using Tilewind.Content;

namespace Tilewind.App;

public interface IAssetsManagerReceiver
{
    void SetAssetManager(IAssetsManager assetsManager);
}
