namespace Viruzurive.Core.Assets;

/// <summary>Where assets come from. Its text is the name under which that place's assets provider is registered.</summary>
public enum Bundle
{
    Resources = 0,
}
