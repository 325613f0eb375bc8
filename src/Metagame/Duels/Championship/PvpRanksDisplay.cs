using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Metagame.Duels.Championship;

/// <summary>Shows all ranks. If the season has ended, also while the window is open, the next one is started first.</summary>
public sealed class PvpRanksDisplay(
    IPvpRanksStateInfoRepository ranks,
    IPvpSeason season,
    IPvpSeasonEndInfo seasonEndInfo,
    ViewLoader<IPvpRanksDisplayView> viewLoader
) : ObjectUnderProfiler, IPvpRanksDisplay
{
    private readonly KeptView<IPvpRanksDisplayView> window = new(viewLoader.LoadView);

    public void Show() => season.SyncWithCurrentDate(() => window.Use(Open, loaded => loaded.OnViewClosed += IgnoreSeasonEnd));

    private void Open(IPvpRanksDisplayView opened)
    {
        HandleSeasonEnd();
        Fill(opened);
        opened.Open();
    }

    private void Fill(IPvpRanksDisplayView filled) =>
        filled.FillWith([.. Enumerable.Range(1, ranks.ranksTotal).Select(ranks.GetRankInfo)], seasonEndInfo);

    private void HandleSeasonEnd()
    {
        IgnoreSeasonEnd();
        seasonEndInfo.OnSeasonEnded += BeginNextSeason;
    }

    private void IgnoreSeasonEnd() => seasonEndInfo.OnSeasonEnded -= BeginNextSeason;

    // The season's end is reported each second until the next season has begun.
    private void BeginNextSeason()
    {
        IgnoreSeasonEnd();
        season.SyncWithCurrentDate(() =>
        {
            Fill(window.view!);
            HandleSeasonEnd();
        });
    }
}
