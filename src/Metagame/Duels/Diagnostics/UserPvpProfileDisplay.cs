using System.Globalization;

namespace Viruzurive.Metagame.Duels.Diagnostics;

/// <summary>Shows testers the server's data about a player's duels.</summary>
public interface IUserPvpProfileDisplay
{
    /// <summary>Shows the data of the player himself.</summary>
    void Show();
    void Show(string userServerId);
}

public sealed class UserPvpProfileDisplay(UserPvpProfileDisplayModel model, ViewLoader<IUserPvpProfileDisplayView> viewLoader)
    : ObjectUnderProfiler,
        IUserPvpProfileDisplay
{
    private readonly KeptView<IUserPvpProfileDisplayView> window = new(viewLoader.LoadView);

    public void Show() => Show("");

    public void Show(string userServerId) => model.RequestPvpProfile(userServerId, profile =>
        {
            window.Use(Open);

            void Open(IUserPvpProfileDisplayView opened)
            {
                opened.FillWith(profile);
                opened.Open();
            }
        });
}

public interface IUserPvpProfileDisplayView
{
    void FillWith(IUserPvpProfile profile);
    void Open();
}

public sealed class UserPvpProfileDisplayView : Widget, IUserPvpProfileDisplayView
{
    /// <summary>The lines of the window, one for each thing that is known.</summary>
    public required Label[] lines { get; init; }

    public void FillWith(IUserPvpProfile profile)
    {
        FormattableString[] texts =
        [
            $"User ID: {profile.userId}",
            $"Unlocked: {YesOrNo(profile.unlocked)}",
            $"Test: {YesOrNo(profile.test)}",
            $"City Level: {profile.cityLevel}",
            $"PvP Rank: {profile.pvpRank}",
            $"Defenders Team: {profile.defendersTeam}",
            $"Defenders Team Level: {profile.defendersTeamLevel}",
            $"Defenders Buff: {profile.defendersBuff}",
            $"Defenders Buff Level: {profile.defendersBuffLevel}",
            $"Defends Ratio: {profile.defendsRatio}%",
            $"Last Active Season: {profile.lastActiveSeason}",
            $"Opponents Range: {profile.opponentsRange}",
            $"Battles Total: {profile.battlesTotal}",
            $"Defends Battles Total: {profile.defendsBattlesTotal}",
            $"Defends Battles Victories Total: {profile.defendsBattlesVictoriesTotal}",
            $"Attack Battles Total: {profile.attackBattlesTotal}",
            $"Attack Battles Victories Total: {profile.attackBattlesVictoriesTotal}",
            $"Current Series: {(profile.victorySeriesActive ? "win" : "lose")}",
            $"Current Series Length: {profile.seriesLength}",
        ];
        foreach ((Label line, FormattableString text) in lines.Zip(texts))
            line.text = text.ToString(CultureInfo.InvariantCulture);
    }

    private static string YesOrNo(bool value) => value ? "Yes" : "No";
}

internal sealed class UserPvpProfileDisplayTemplate : ViewTemplate<UserPvpProfileDisplayView>
{
    private const int Lines = 19;
    private const float Wide = 480;

    public override string path => "Metagame/UI/Diagnostics/UserPvpProfileDisplayView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("UserPvpProfileDisplayView", parent, Wide);
        window.column.gap = 4;
        UserPvpProfileDisplayView view = window.top.Add(
            new UserPvpProfileDisplayView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                lines = [.. Enumerable.Range(0, Lines).Select(_ => window.content.AddText(TextStyles.Body, wraps: true))],
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }
}
