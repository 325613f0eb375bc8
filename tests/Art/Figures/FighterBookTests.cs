/*
 * Checks the fighters that FighterBook reads from the content folder: that they can be baked, have
 * the full set of clips, differ in posture by bearing, and that a wrong name in a recipe gives a
 * helpful message. The first three tests use the game's real content, so a new or changed recipe
 * is covered without touching them. The last one writes its own recipe into a fresh folder and
 * spoils one text in it per case.
 */
using Viruzurive.Art.Figures;
using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;

namespace Viruzurive.Tests.Art.Figures;

public sealed class FighterBookTests
{
    /// <summary>
    /// A valid recipe. The texts that the cases of the last test replace must occur in it exactly,
    /// or Replace changes nothing and no exception comes.
    /// </summary>
    private const string Wren = """
        { "body": "light", "head": "ponytail", "mainHand": "leaf blade", "offHand": "nothing", "bearing": "Proud",
          "dyes": { "skin": "#F0B98E", "hair": "#B44F2C", "cloth": "#5E9E4B", "lining": "#2F5F48" } }
        """;

    [Fact]
    public void EveryFighterCanBeDrawn()
    {
        FighterBook book = new(ContentFolder.Find());
        FighterDesign[] all = [.. book.Names.Select(book.Read)];
        using FigureAtlas atlas = FigureBaker.Bake(all, pixelsHigh: 12);
        Assert.Equal(all.Length * 2, atlas.Looks.Count);
    }

    [Fact]
    public void EveryFighterKnowsAllMovementsAndTitansNeverLeaveTheirPlace()
    {
        string[] known =
        [
            Movements.Idle,
            Movements.Move,
            Movements.Action,
            Movements.Cast,
            Movements.Hit,
            Movements.Fall,
            Movements.Win,
            Movements.Fun,
            Movements.Hop,
            Movements.Dash,
            Movements.Stride + "_1",
            Movements.Stride + "_2",
            Movements.Stride + "_3",
        ];
        FighterBook book = new(ContentFolder.Find());
        foreach (FighterDesign fighter in book.Names.Select(book.Read))
        {
            // Both lists are sorted, so order doesn't matter, but a missing, additional or
            // repeated clip fails. Thirteen movements with two sides each make 26 clips.
            Assert.Equal(
                known.SelectMany(name => (string[])[name + "_front", name + "_back"]).Order(),
                fighter.Clips.Select(clip => clip.name).Order()
            );
            // Each action clip needs exactly one mark, and it must be called "hit".
            Assert.All(fighter.Clips.Where(clip => clip.name.StartsWith(Movements.Action)), clip =>
                Assert.Equal("hit", Assert.Single(clip.Marks).Name)
            );
            Skeleton skeleton = new(fighter.Measures(FigureSide.Front));
            float farthest = fighter
                .Clips.SelectMany(clip => clip.Keys.ToArray())
                .Max(key =>
                {
                    // The one skeleton is reused for all keys, so the pose must be taken before
                    // the joint is read.
                    skeleton.Take(key.Pose);
                    return Math.Abs(skeleton.Joint(Bone.Hips).X);
                });
            // This works both ways: the hips of a rooted fighter stay at exactly 0 in every key,
            // and those of any other must leave 0 in at least one.
            Assert.Equal(fighter.IsRooted, farthest == 0);
        }
    }

    /// <summary>
    /// Players recognise a fighter from afar by his posture, before they see what he wears and holds. So no two kinds of posture may look
    /// alike.
    /// </summary>
    [Fact]
    public void NobodyStandsWaitsWalksOrCheersLikeAnother()
    {
        FighterBook book = new(ContentFolder.Find());
        // The same recipe with nothing but the bearing changed, so that a difference between poses
        // can't come from body, clothes or weapons.
        FighterDesign[] alike =
        [
            .. Enum.GetValues<Bearing>().Select(bearing => book.Read("raider", recipe => recipe with { bearing = bearing })),
        ];
        foreach (string movement in (string[])[Movements.Idle, Movements.Move, Movements.Win])
        {
            Pose[] poses = [.. alike.Select(fighter => fighter.Clips.First(clip => clip.name == movement + "_front").At(.3f))];
            // Starting j below i compares each pair once and no pose with itself. The message
            // turns the index back into a Bearing, which requires that its values run from 0
            // without gaps.
            for (int i = 0; i < poses.Length; i++)
            for (int j = 0; j < i; j++)
                Assert.True(Apart(poses[i], poses[j]) > 40, $"{movement}: {(Bearing)i} is like {(Bearing)j}");
        }

        // Adds up the differences over all bones. Two poses that differ by 25 in one bone and 20
        // in another are 45 apart, which is just enough for the limit of 40.
        static float Apart(Pose a, Pose b) => Bones.All.Sum(bone => MathF.Abs(a[bone] - b[bone]));
    }

    [Theory]
    [InlineData("ponytail", "pony tail", "figures/wren.json: no head 'pony tail'. There are: antlers,")]
    [InlineData("leaf blade", "leaf", "figures/wren.json: no mainHand 'leaf'. There are: anchor,")]
    [InlineData("#5E9E4B", "green", "figures/wren.json: dyes.cloth 'green' is no colour like #5E9E4B")]
    [InlineData("\"offHand\"", "\"offhand\"", "wren.json: ")]
    public void AWrongNameSaysWhereItStandsAndWhatThereIs(string right, string wrong, string message)
    {
        using FreshFolder folder = new();
        Directory.CreateDirectory(folder["figures"]);
        FighterBook book = new(new ContentFolder(folder.path));
        string file = folder["figures/wren.json"];
        File.WriteAllText(file, Wren);
        // Reading the valid recipe first shows that the later failure comes from the replaced
        // text. The same book reads the file again afterwards, so it must notice the change.
        Assert.Equal("wren", book.Read("wren").Name);
        File.WriteAllText(file, Wren.Replace(right, wrong));
        Assert.Contains(message, Assert.Throws<ContentException>(() => book.Read("wren")).Message);
    }
}
