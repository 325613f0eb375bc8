using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Metagame.Duels.Bonuses;

public interface IDefendersBonusInfoDisplay
{
    void ShowBonusInfo(string bonusId);
}

/// <summary>Tells about a bonus, and sells the next level of it.</summary>
public sealed class DefendersBonusInfoDisplay(
    IDefendersBonusInfoRepository infoRepository,
    IDefendersBonusImprover improver,
    IPvpSeason season,
    IPvpSeasonEndInfo seasonEnd,
    ViewLoader<IDefendersBonusInfoView> viewLoader,
    IMessageDialog messageDialog,
    IInterpreter interpreter,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IDefendersBonusInfoDisplay
{
    private readonly KeptView<IDefendersBonusInfoView> window = new(viewLoader.LoadView);
    private string shownId = "";

    public void ShowBonusInfo(string bonusId)
    {
        shownId = bonusId;
        window.Use(Open, loaded => loaded.OnUpgradeButtonClicked += Upgrade);
    }

    private void Open(IDefendersBonusInfoView opened)
    {
        Fill(opened);
        opened.Open();
    }

    // Known infos still name the place that the player had when they were made.
    private void Fill(IDefendersBonusInfoView filled) =>
        filled.FillWith(infoRepository.UpdateBonusInfo(shownId), Math.Max(0, seasonEnd.secondsTillSeasonEnd));

    /// <summary>The next month would take back at once whatever is bought in one that is over, so it begins first.</summary>
    private void Upgrade()
    {
        if (seasonEnd.secondsTillSeasonEnd > 0)
            improver.UpgradeBonus(shownId, ShowImprovement);
        else
            season.SyncWithCurrentDate(Refresh);
    }

    private void ShowImprovement(string bonusId)
    {
        IDefendersBonusInfo info = infoRepository.GetInfoFor(bonusId);
        int level = info.upgradeInfo!.currentLevel;
        audioPlayer.PlaySound("store_purchase");
        messageDialog.ShowMessage(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate(level == 1 ? "pvp/ID_DEFENDERS_BUFF_UNLOCKED" : "pvp/ID_DEFENDERS_BUFF_UPGRADED"),
                info.shortInfo!.name,
                level
            ),
            null
        );
        Refresh();
    }

    private void Refresh()
    {
        if (window.view is not null)
            Fill(window.view);
    }
}
