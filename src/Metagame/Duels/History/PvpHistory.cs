using Viruzurive.BattleScene;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels.History;

namespace Viruzurive.Metagame.Duels.History;

public interface IPvpHistory
{
    void Show();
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

    public void Show() =>
        model.RequestLastBattlesResults(
            info =>
            {
                if (info is { attacks.Count: 0, defends.Count: 0 })
                    messageDialog.ShowMessageId("pvp/ID_NO_BATTLE_LOGS", null);
                else
                    window.Use(
                        shown => Open(shown, info),
                        loaded =>
                        {
                            loaded.OnShowHeroInfo += hero => heroesInfoDisplay.ShowHeroInfo(hero, Alignment.Center);
                            loaded.OnDefendersBonusDescriptionRequired += description => messageDialog.ShowMessage(description, null);
                        }
                    );
            },
            () => messageDialog.ShowMessageId("pvp/ID_PVP_BATTLE_HISTORY_NOT_RECEIVED", null)
        );

    private static void Open(IPvpHistoryView opened, IPvpHistoryInfo info)
    {
        opened.FillWith(info);
        opened.Open();
    }
}
