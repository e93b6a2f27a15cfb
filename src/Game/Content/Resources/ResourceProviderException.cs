/*
 * Carries the name and cause when a preloaded resource cannot be returned.
 */
namespace Tilewind.Content.Resources;

public sealed class ResourceProviderException(string message) : Exception(message);
