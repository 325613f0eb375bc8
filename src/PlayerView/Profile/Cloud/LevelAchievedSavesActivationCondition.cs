using Viruzurive.Common.Stores;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;

namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IRemoteSavesActivationCondition
{
    bool satisfied { get; }

    /// <summary>Records that the player has been asked, so that the next question comes later.</summary>
    void SaveSatisfiedTime();
}

/// <summary>
/// Lets the game suggest saves in an account at certain levels of the city, and only once when several levels were passed together.
/// </summary>
public sealed class LevelAchievedSavesActivationCondition(
    ICityLevelProvider userLevelProvider,
    IGameConfig gameConfig,
    IPreferences preferences
) : ObjectUnderProfiler, IRemoteSavesActivationCondition
{
    private const string LastLevelKey = "__RSRLAL_";

    public bool satisfied
    {
        get
        {
            int lastLevel = preferences.GetInt(LastLevelKey);
            int next = gameConfig.socialNetworkSuggestionCityLevels.Where(level => level > lastLevel).DefaultIfEmpty(int.MaxValue).Min();
            return userLevelProvider.currentCityLevel >= next;
        }
    }

    public void SaveSatisfiedTime() => preferences.SetInt(LastLevelKey, userLevelProvider.currentCityLevel);
}
