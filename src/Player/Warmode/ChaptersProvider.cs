/*
 * Builds the campaign's chapters while the game loads and serves them by index, counted from 0.
 * ChaptersLoadingOperation takes each name and reward text from the config, has the reward built
 * and adds both to a ChaptersProvider. It then registers that provider for the metagame.
 */
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Warmode;

public interface IChaptersProvider
{
    int chaptersTotal { get; }
    string GetChapterNameId(int chapterIndex);
    IReward GetChapterReward(int chapterIndex);
}

public sealed class ChaptersProvider : ObjectUnderProfiler, IChaptersProvider
{
    private readonly List<(string NameId, IReward Reward)> chapters = [];

    public int chaptersTotal => chapters.Count;

    /// <summary>
    /// The order of the calls decides the indexes, so chapters must be added in the order of the
    /// config.
    /// </summary>
    public void AddChapter(string nameId, IReward reward) => chapters.Add((nameId, reward));

    public string GetChapterNameId(int chapterIndex) => chapters[chapterIndex].NameId;

    public IReward GetChapterReward(int chapterIndex) => chapters[chapterIndex].Reward;
}

public sealed class ChaptersLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IChaptersConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IChaptersConfig>("")!;
        IRewardBuilder rewards = servicesProvider.Require<IRewardBuilder>();
        ChaptersProvider chapters = new();
        for (int i = 0; i < config.chaptersTotal; i++)
            chapters.AddChapter(config.GetChapterNameId(i), rewards.BuildFrom([config.GetChapterRewardConfig(i)]));
        // Registered only after the loop, so nobody can get a provider that is still being filled.
        servicesProvider.Register(chapters, GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
