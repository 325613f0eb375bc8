/*
 * Holds the strings that tell apart services registered under one type. There is no logic here:
 * the code that registers a service and the code that fetches it must use the same entry, or the
 * lookup misses.
 */
namespace Viruzurive.Core.Services;

/// <summary>The names under which services are registered that share their type with others.</summary>
public static class SubsystemIdentity
{
    /// <summary>
    /// Evaluates to "Resources" and follows a rename of that Bundle member. Being a readonly field
    /// and not a constant, it can't serve as an attribute argument or a case label.
    /// </summary>
    public static readonly string RESOURCES_ASSET_BUNDLE = nameof(Bundle.Resources);

    public const string HOLES_CONTAINER = "HolesContainer";
    public const string UI_MANAGER = "UIManager";
    public const string CITY_BUILDER_VIEW = "CityBuilderView";
    public const string DOUBLE_ADS_CONTROLLER = "DoubleAdsController";
    public const string TELESCOPE_ADS_CONTROLLER = "TelescopeAdsController";
    public const string ACHIEVEMENT_ADS_CONTROLLER = "AchievementAdsController";
    /// <summary>
    /// The text differs from the field's name, so a search for the registered name must look for
    /// "ChestsAdsController".
    /// </summary>
    public const string SIMPLE_ADS_CONTROLLER = "ChestsAdsController";
    public const string WARMODE_HEALTH_PROVIDER = "WarmodeHealthProvider";
    /// <summary>
    /// The text is shorter than the field's name suggests: it has no "Mode".
    /// </summary>
    public const string PVP_MODE_HEALTH_PROVIDER = "PvpHealthProvider";
    public const string MAX_HEALTH_PROVIDER = "MaxHealthProvider";
    public const string TELESCOPE_REWARDS = "TelescopeRewards";
    public const string AD_ACHIEVEMENT_REWARDS = "AdAchievementRewards";
    public const string COMMON_SPRITES = "CommonSprites";
    public const string COMMON_BACK_SPRITES = "CommonBackSprites";
    public const string LINEAR_QUESTS = "LinearQuests";
    public const string LIMITED_QUESTS = "LimitedQuests";
    public const string DAILY_QUESTS = "DailyQuests";
    public const string WARMODE_TEAM_HEALER = "WarmodeTeamHealer";

    /// <summary>The name of services that nobody fetches: they are registered only to be released with their section.</summary>
    public const string RELEASABLE = "FOR_RELEASE";
    public const string EXTENDED_HEROES_REPOSITORY = "Extended";
    public const string HERO_SKINS_REPOSITORY = "Skins";
}
