/*
 * Checks the parsed content of the town and gives the rest of the game indexed and named access to
 * its houses. CreateConfig refuses bad content with a ContentException before it builds a
 * CityBuildingsConfig, which wraps each house in a BuildingConfig, in the content's order. The
 * wrappers keep the parsed records and read them on demand, so later code relies on the checks
 * made here. Grade levels are array indexes from 0, and one outside the array throws.
 */
using Viruzurive.Art.City;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.City;

public sealed class CityBuildingsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<BuildingParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(BuildingParametersConfig parameters)
    {
        HashSet<string> names = [];
        foreach (SerializableCityBuildingConfig building in parameters.cityBuildingConfigs)
        {
            // Houses are looked up and their progress is stored by name, so a second house of the
            // same name could not be told from the first. Names are compared exactly, with upper
            // and lower case distinct.
            if (!names.Add(building.name))
                throw new ContentException($"cityBuildingConfigs: \"{building.name}\" comes twice.");
            // BuildingGradeAttribute.Split accepts one underscore only: "Old_Mill_1" would fall
            // into three parts and be refused.
            if (building.name.Contains('_'))
                throw new ContentException($"the name {building.name} has an underscore, behind which others look for a grade.");
            // CityBuilding asks for the picture of grade index 0 even while the house isn't built,
            // so an empty list would throw there.
            if (building.grades.Length == 0)
                throw new ContentException($"{building.name} has no grades.");
            // A free grade is written as an empty price list, which passes; an entry with the
            // amount 0 doesn't.
            foreach (SerializableCityBuildingGrade grade in building.grades)
                if (grade.price.Any(cost => cost.currencyAmount <= 0))
                    throw new ContentException($"{building.name}: a price takes more than nothing of each currency.");
        }
        return new CityBuildingsConfig(parameters);
    }

    /// <summary>
    /// Gives two keys for each grade, the name and then the description, including grades that
    /// aren't available in the game. The getters below return the same ids without the "city/"
    /// prefix.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(BuildingParametersConfig parameters) =>
        parameters
            .cityBuildingConfigs.SelectMany(building => building.grades)
            .SelectMany(grade => (string[])["city/" + grade.localizationId, "city/" + grade.descriptionId]);

    public sealed class CityBuildingsConfig(BuildingParametersConfig source) : BaseConfig(remoteConfigLoader: null), ICityBuildingsConfig
    {
        /// <summary>
        /// Built once with the config. The two timer offsets are common to the town, so each house
        /// receives the same pair.
        /// </summary>
        private readonly BuildingConfig[] buildings =
        [
            .. source.cityBuildingConfigs.Select(building => new BuildingConfig(
                building,
                source.deltaConstructionTimerX,
                source.deltaConstructionTimerY
            )),
        ];

        public int buildingsTotal => buildings.Length;

        public IBuildingConfig GetCityBuildingConfigAt(int index) => buildings[index];

        /// <summary>
        /// Searches from the start and gives null for an unknown name, so callers must allow for
        /// that.
        /// </summary>
        public IBuildingConfig? GetCityBuildingConfigBy(string buildingName) =>
            Array.Find(buildings, building => building.GetName() == buildingName);
    }

    public sealed class BuildingConfig(SerializableCityBuildingConfig source, float deltaConstructionTimerX, float deltaConstructionTimerY)
        : IBuildingConfig
    {
        private const float ScaffoldWidth = 4.4f; // units of the world, at its full size

        public string GetName() => source.name;

        public string GetTag() => source.tag;

        public CityBuilderAction GetAction() => source.action;

        public string? GetConstructionResourceName() => source.constructionResourceName;

        public float GetPositionX() => source.xPosition;

        public float GetPositionY() => source.yPosition;

        /// <summary>
        /// The timer hangs on the construction animation: with the animation at 2 and an offset of
        /// 0.5 it stands at 2.5, and moves along when the animation is moved.
        /// </summary>
        public float GetConstructionTimerPositionX() => source.xConstructionAnimationPosition + deltaConstructionTimerX;

        public float GetConstructionTimerPositionY() => source.yConstructionAnimationPosition + deltaConstructionTimerY;

        public float GetConstructionAnimationPositionX() => source.xConstructionAnimationPosition;

        public float GetConstructionAnimationPositionY() => source.yConstructionAnimationPosition;

        /// <summary>
        /// A scale given in the content is used as it is, without limits. Otherwise it follows the
        /// width of the house: 3.3 gives 0.75, while 2.2 would give 0.5 and is raised to 0.6.
        /// </summary>
        public float GetConstructionAnimationScale() =>
            source.constructionAnimationScale ?? Math.Clamp(source.boundsWidth / ScaffoldWidth, .6f, 1.15f);

        public float GetScale() => source.scale;

        /// <summary>
        /// Only a missing order is derived from the house's y position; an explicit 0 is kept.
        /// </summary>
        public int GetSortingOrder() => source.sortingOrder ?? TownPlan.OrderAt(source.yPosition);

        public Rectangle GetBounds() => new(source.boundsX, source.boundsY, source.boundsWidth, source.boundsHeight);

        public string? GetRuinsResourceName() => source.ruinsResourceName;

        /// <summary>
        /// A count, so the last valid index is one less. It includes grades not yet available;
        /// CityBuilding stops at the first of those.
        /// </summary>
        public int maxGradeLevel => source.grades.Length;

        public string GetGradeLevelResourceName(int gradeLevel) => source.grades[gradeLevel].resourceName;

        public string GetGradeLevelAvatarResourceName(int gradeLevel) => source.grades[gradeLevel].avatarResourceName;

        public string GetGradeLevelLocalizationId(int gradeLevel) => source.grades[gradeLevel].localizationId;

        public string GetGradeLevelDescriptionLocalizationId(int gradeLevel) => source.grades[gradeLevel].descriptionId;

        public int GetGradeCityLevelUnlock(int gradeLevel) => source.grades[gradeLevel].cityLevelUnlock;

        public int GetGradeConstructionTime(int gradeLevel) => source.grades[gradeLevel].constructionTime;

        public bool IsGradeAvailableInGame(int gradeLevel) => source.grades[gradeLevel].availableInGame;

        public float GetGradeAvatarScale(int gradeLevel) => source.grades[gradeLevel].avatarScale;

        public CityBuildingLock[] GetGradeLevelBlockingBuildings(int gradeLevel) =>
            [.. source.grades[gradeLevel].blockingBuildings.Select(needed => new CityBuildingLock(needed.buildingName, needed.gradeLevel))];

        /// <summary>
        /// Fills a new bill on each call, so a caller that changes its bill leaves the config as it
        /// was. A grade without costs gives an empty bill.
        /// </summary>
        public IBill GetGradeLevelPrice(int gradeLevel)
        {
            UniversalBill price = new();
            foreach (SerializableCityBuildingCost cost in source.grades[gradeLevel].price)
                price.AddCurrency(cost.currencyName, cost.currencyAmount);
            return price;
        }

        public int animationsTotal => source.animations.Length;

        public IBuildingAnimationConfig GetBuildingAnimationConfig(int animationIndex) =>
            new BuildingAnimationConfig(source.animations[animationIndex]);
    }

    public sealed class BuildingAnimationConfig(SerializableCityBuildingAnimation source) : IBuildingAnimationConfig
    {
        public int gradesConnectedTotal => source.gradeSettings.Length;

        public int GetId() => source.id;

        public string GetResourcePath() => source.resourcePath;

        /// <summary>
        /// The index is a place in the list, not a grade; the settings found there carry their own
        /// gradeNumber.
        /// </summary>
        public IBuildingGradeAnimationSettings GetGradeSettings(int gradeIndex) => source.gradeSettings[gradeIndex];
    }
}
