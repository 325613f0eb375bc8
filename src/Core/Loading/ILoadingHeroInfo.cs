namespace Viruzurive.Core.Loading;

/// <summary>What the loading screen shows besides its bar.</summary>
public interface ILoadingHeroInfo
{
    string nameId { get; }
    string descriptionId { get; }
    ILoadingHeroResource renderResource { get; }
}
