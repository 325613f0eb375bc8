namespace Viruzurive.Core.Loading;

/// <summary>A hero's picture that shows itself in a given portrait.</summary>
public interface ILoadingHeroResource
{
    void ConnectToPortrait(ILoadingHeroPortrait portrait);
}
