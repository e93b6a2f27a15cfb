namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Receives the JSON text of a successful reply, and the object that the caller passed with the call.</summary>
public delegate void SuccessCallback(string jsonResponse, object? cbObject);
