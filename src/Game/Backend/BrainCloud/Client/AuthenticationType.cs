namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>How a sign-in proves who the player is. It is sent by name.</summary>
public enum AuthenticationType
{
    /// <summary>By the stored profile id and anonymous id of an earlier sign-in.</summary>
    Anonymous,

    /// <summary>By a user id and a password.</summary>
    Universal,
}
