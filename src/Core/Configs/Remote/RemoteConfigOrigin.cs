namespace Viruzurive.Core.Configs.Remote;

/// <summary>Where the values of an answer come from.</summary>
public enum RemoteConfigOrigin
{
    Default = 0,

    /// <summary>The values were kept from an earlier run.</summary>
    Cached = 1,
    Remote = 2,
}
