using Viruzurive.BattleScene;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels.History;

namespace Viruzurive.Metagame.Duels.History;

public interface IPvpHistory
{
    /// <param name="visitors">Whether to open the page of those who attacked the player, not that of those whom he attacked.</param>
    void Show(bool visitors);
}

/// <summary>Shows how the last duels went, and who fought in them.</summary>
public sealed class PvpHistory(
    IPvpHistoryModel model,
    ViewLoader<IPvpHistoryView> viewLoader,
    IPvpHeroesInfoDisplay heroesInfoDisplay,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IPvpHistory
{
    private readonly KeptView<IPvpHistoryView> window = new(viewLoader.LoadView);

    public void Show(bool visitors) =>
        model.RequestLastBattlesResults(
            info =>
            {
                if (info is { attacks.Count: 0, defends.Count: 0 })
                    messageDialog.ShowMessageId("pvp/ID_NO_BATTLE_LOGS", null);
                else
                    window.Use(
                        shown => Open(shown, info, visitors),
                        loaded =>
                        {
                            loaded.OnShowHeroInfo += hero => heroesInfoDisplay.ShowHeroInfo(hero, Alignment.Center);
                            loaded.OnDefendersBonusDescriptionRequired += description => messageDialog.ShowMessage(description, null);
                        }
                    );
            },
            () => messageDialog.ShowMessageId("pvp/ID_PVP_BATTLE_HISTORY_NOT_RECEIVED", null)
        );

    private static void Open(IPvpHistoryView opened, IPvpHistoryInfo info, bool visitors)
    {
        opened.FillWith(info);
        opened.ShowPage(visitors);
        opened.Open();
    }
}
