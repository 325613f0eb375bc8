using Viruzurive.Common.Content;

namespace Viruzurive.Player.Heroes;

/// <param name="levelExperience">At which experience each level begins, from level 1.</param>
public sealed record HeroLevelsParametersConfig(int[] levelExperience, HeroMaxLevelsSettings[] maxLevels);

/// <param name="maxLevels">The highest level that the hero can reach with each grade of his statue, beginning with no statue.</param>
public sealed record HeroMaxLevelsSettings([IdOf<Kind.Hero>] string heroId, int[] maxLevels);

public interface IHeroLevelsConfig
{
    int GetLevelFor(int experience);

    /// <returns>The experience at which the level begins. Beyond the last level, it is more than anybody can have.</returns>
    int GetMinLevelPoints(int level);
    int levelMax { get; }

    /// <param name="statueGrade">One beyond the last counts as the last.</param>
    /// <returns>The highest level that the hero can reach; 0 for a hero who isn't listed.</returns>
    int GetHeroMaxLevel(string heroId, int statueGrade);
}

public sealed class HeroLevelsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HeroLevelsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HeroLevelsParametersConfig parameters) => new LevelsConfig(parameters);

    public sealed class LevelsConfig : BaseConfig, IHeroLevelsConfig
    {
        private readonly int[] levelExperience;
        private readonly Dictionary<string, int[]> maxLevels = new(StringComparer.Ordinal);

        public LevelsConfig(HeroLevelsParametersConfig parameters)
            : base(remoteConfigLoader: null)
        {
            levelExperience = parameters.levelExperience;
            foreach (HeroMaxLevelsSettings settings in parameters.maxLevels)
                if (!maxLevels.TryAdd(settings.heroId, settings.maxLevels))
                    throw new ContentException($"maxLevels: \"{settings.heroId}\" comes twice.");
        }

        public int levelMax => levelExperience.Length;

        public int GetLevelFor(int experience)
        {
            for (int level = 1; level < levelExperience.Length; level++)
                if (levelExperience[level - 1] <= experience && experience < levelExperience[level])
                    return level;
            return levelExperience.Length;
        }

        public int GetMinLevelPoints(int level) => level > levelExperience.Length ? int.MaxValue : levelExperience[level - 1];

        public int GetHeroMaxLevel(string heroId, int statueGrade) =>
            maxLevels.TryGetValue(heroId, out int[]? levels) ? levels[Math.Clamp(statueGrade, 0, levels.Length - 1)] : 0;
    }
}
