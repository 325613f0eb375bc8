/*
 * Builds the tip's window from top to bottom and hands the parts that change to WarmodeTipView,
 * whose FillWith sets them for each province. Headings and stat names are fixed here; portraits,
 * tactics and the brightness of the stats are not.
 */
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Warmode.Tips;

/// <summary>
/// The window of a tip, drawn as a note from an earlier visitor: which heroes to send, which stats to improve, and which tactics to use.
/// </summary>
internal sealed class WarmodeTipTemplate : ViewTemplate<WarmodeTipView>
{
    /// <summary>
    /// The number of portrait frames, and so the most heroes a tip can show; a fourth recommended
    /// hero would be left out.
    /// </summary>
    private const int Heroes = 3;
    private const float Head = 64;

    public override string path => "Metagame/UI/Widgets/WarmodeTipView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("WarmodeTip", parent, width: 560);
        Label title = window.AddTitle();
        // The text for any tactics is only a start value; FillWith sets the key again.
        Label tactics = window.content.AddText(TextStyles.Body, "default/ID_WARMODE_TIP_USE_ANY_TACTICS", new(.5f), wraps: true);
        window.content.AddLine();
        window.content.AddText(TextStyles.RowTitle, "default/ID_WARMODE_TIP_TEAM", new(.5f));
        Row team = window.content.AddRow(14, "Team");
        team.growsHigh = true;
        team.alignment = new(.5f);
        ImageMiniAvatarView[] heroes = [.. Enumerable.Range(0, Heroes).Select(_ => AddHero(team.transform))];
        // Stands in for the portraits when no heroes are recommended; FillWith switches it.
        Label anybody = window.content.AddText(TextStyles.Quiet, "default/ID_WARMODE_TIP_ANYBODY", new(.5f));
        window.content.AddText(TextStyles.RowTitle, "default/ID_WARMODE_TIP_IMPROVE", new(.5f));
        // Two cells of 200 with a gap of 8 need 408 of the window's 560; three would need 616 and
        // not fit.
        Grid stats = window.content.AddGrid(new(200, 30), 8);
        stats.alignment = new(.5f, 1);
        // The AddStat calls run in the order written, and each adds its row to the grid, so
        // reordering these lines moves the stats on the screen.
        WarmodeTipView view = window.top.Add(
            new WarmodeTipView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                provinceName = title.Get<LocalizedText>(),
                tacticsDescription = tactics.Get<LocalizedText>(),
                teamHeroes = heroes,
                anyTeamLabel = anybody,
                vitalityStat = AddStat("vitality", "VITALITY"),
                mightStat = AddStat("might", "MIGHT"),
                luckStat = AddStat("luck", "LUCK"),
                armorStat = AddStat("armor", "ARMOR"),
                regenStat = AddStat("regeneration", "REGENERATION"),
                intelligenceStat = AddStat("intelligence", "INTELLIGENCE"),
                dexterityStat = AddStat("dexterity", "DEXTERITY"),
                kindredStat = AddStat("hero", "KINDRED"),
            }
        );
        // Has to follow the creation of the view, since its Close method is bound directly.
        window.AddClose(view.Close);
        return window.top;

        // The name also ends the text's key: LUCK gives default/ID_LUCK. The group lies on the
        // whole row, so its alpha dims icon and text together.
        CanvasGroup AddStat(string icon, string name)
        {
            Row row = stats.transform.AddRow(8, name);
            row.alignment = new(0, .5f);
            row.transform.AddIcon(icon, "/small");
            row.transform.AddText(TextStyles.Label, $"default/ID_{name}").Taking(share: 1);
            return row.sceneObject.Add<CanvasGroup>();
        }
    }

    /// <summary>
    /// Returns the face, not the frame. The face must stay a direct child of the frame, because
    /// FillWith hides a portrait through its parent.
    /// </summary>
    private static ImageMiniAvatarView AddHero(Transform row)
    {
        Image frame = row.AddPicture("portrait/ours", Head, Head, "Hero");
        Image face = frame.transform.AddPlace("Face", Head - 8, Head - 8).sceneObject.Add(new Image { keepsSize = true });
        // Centred at 64 - 8 = 56, which leaves 4 of the frame visible on each side.
        face.rectangle.Pin(new(.5f), Vector2.Zero, new(Head - 8));
        return face.sceneObject.Add<ImageMiniAvatarView>();
    }
}
