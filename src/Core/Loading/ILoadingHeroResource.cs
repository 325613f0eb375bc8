namespace Viruzurive.Core.Loading;

/// <summary>A picture that puts itself into the portrait that it is given.</summary>
public interface ILoadingHeroResource
{
    void ConnectToPortrait(ILoadingHeroPortrait portrait);
}
