namespace Viruzurive.Game.Core.Configs;

/// <summary>The game's general numbers.</summary>
public interface IGameConfig
{
    /// <summary>The city levels at which the player is asked whether the profile shall be kept elsewhere too.</summary>
    IReadOnlyList<int> socialNetworkSuggestionCityLevels { get; }
}
