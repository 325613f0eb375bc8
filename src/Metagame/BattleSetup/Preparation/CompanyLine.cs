using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>Says what the heroes of the chosen team do for each other. It changes with every hero who comes or goes.</summary>
public sealed class CompanyLine : Component
{
    public required Label text { get; init; }

    public void Connect(UserTeamView team, IHeroesRepository everybody, CompanyWords words)
    {
        team.OnTeamChanged += Show;
        Show();

        void Show()
        {
            IHero[] heroes = [.. team.standing.Select(everybody.GetHeroBy).OfType<IHero>()];
            string told = words.TellOf(heroes);
            text.text =
                told.Length > 0 ? told
                : team.attackTeam.Length > 1 ? CompanyWords.Invite()
                : "";
        }
    }
}

public static class CompanyLineKit
{
    private const float Height = 20;

    public static void AddCompanyLine(this Transform column)
    {
        Label text = column.AddText(TextStyles.Label with { Size = 15 }, align: new(.5f), name: "Company").Taking(height: Height);
        text.sceneObject.Add(new CompanyLine { text = text });
    }

    /// <summary>Lets the line follow the team of a window that has been loaded.</summary>
    public static void ConnectCompany(this PrepareForBattleView window, IGameServicesProvider services) =>
        window
            .sceneObject.FindAll<CompanyLine>(inactiveToo: true)
            .Single()
            .Connect(
                window.attackTeam,
                services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
                CompanyWords.Of(services)
            );
}
