using System.Globalization;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Warmode;

/// <summary>The chapters of the campaign, in the order in which they are played.</summary>
public sealed record ChaptersParametersConfig(ChapterParameters[] chapters);

/// <param name="reward">The reward that the player gets when he goes on to the next chapter.</param>
public sealed record ChapterParameters(string nameId, [RewardText] string reward);

public interface IChaptersConfig
{
    int chaptersTotal { get; }
    string GetChapterNameId(int index);
    string GetChapterRewardConfig(int index);
}

public sealed class ChaptersConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<ChaptersParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IEnumerable<string> ListTextKeys(ChaptersParametersConfig parameters) =>
        parameters.chapters.SelectMany(static (chapter, index) => (string[])[chapter.nameId, NameKey(index), DescriptionKey(index)]);

    /// <summary>The key of the chapter's name on the world map, which finds chapters by their index.</summary>
    public static string NameKey(int index) => KeyOf(index, "NAME");

    public static string DescriptionKey(int index) => KeyOf(index, "DESC");

    private static string KeyOf(int index, string what) =>
        string.Create(CultureInfo.InvariantCulture, $"chapters/ID_CHAPTER_{index + 1}_{what}");

    protected override IConfig CreateConfig(ChaptersParametersConfig parameters) => new ChaptersConfig(parameters.chapters);

    public sealed class ChaptersConfig(ChapterParameters[] chapters) : BaseConfig(remoteConfigLoader: null), IChaptersConfig
    {
        public int chaptersTotal => chapters.Length;

        public string GetChapterNameId(int index) => chapters[index].nameId;

        public string GetChapterRewardConfig(int index) => chapters[index].reward;
    }
}
