/*
 * Builds the window with the map of lands. It lays out the land picture, then one mist and one
 * clickable area for each place in WorldPictures.Places, then one hidden speech for each entry of
 * mentors. The finished arrays go to WarmodeWorldView, which picks a button and a mentor with the
 * same chapter index, so the places, the mentors and the keys from ChaptersConfigLoader must keep
 * the same order. Offsets on the land picture are measured from its top left corner, with y turned
 * negative on the way down.
 */
using System.Globalization;
using Viruzurive.Art.Chapters;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Talks;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Warmode.Chapters;

internal sealed class WarmodeWorldTemplate : ViewTemplate<WarmodeWorldView>
{
    private const float Wide = 940,
        High = 600,
        Portrait = 104;

    private const string Sheet = "Metagame/Warmode/World";

    /// <summary>
    /// The size of the area around a land's place. It holds the name, the flag and the hand, while
    /// the clickable surface takes its size from the mist box.
    /// </summary>
    private static readonly Vector2 reach = new(176, 130);

    /// <summary>The speakers who introduce each land; the last land has two.</summary>
    private static readonly string[][] mentors =
    [
        ["osbert"],
        ["nadim"],
        ["omma"],
        ["so-and-so"],
        ["odo", "bertram"],
    ];

    public override string path => "Metagame/UI/Widgets/WorldWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("WorldWidget", parent, Wide, High);
        window.AddTitle("ui/ID_CHAPTERS");
        Image land = window.content.AddPlace("Lands").sceneObject.Add<Image>().Free();
        land.Lend(Sheet + "/world");
        land.rectangle.Pin(new(.5f), new(0, -11), new(WorldPictures.Width, WorldPictures.Height));
        // The spread runs to its end here, so the mists are all children of the land before the
        // first chapter area is added. Areas, and after them the speeches, are therefore later
        // siblings and lie above every mist.
        Image[] mists = [.. WorldPictures.Places.Select((_, i) => AddMist(land.transform, i))];
        WarmodeWorldViewChapterButton[] buttons = [.. mists.Select((mist, i) => AddChapter(land.transform, mist, i))];
        WarmodeWorldViewMentor[] speakers = [.. mentors.Select(figures => AddMentor(land.transform, figures))];
        window.top.Add<TouchArea>();
        window.top.Add(
            new WarmodeWorldView
            {
                bornVisible = false,
                fadeBackground = true,
                ignoreBackButton = true, // without a choice war mode would wait for ever
                animatedPart = window.animatedPart,
                chapterButtons = buttons,
                chapterMentors = speakers,
            }
        );
        return window.top;
    }

    private static Image AddMist(Transform land, int index)
    {
        (Vector2 corner, Vector2 size) = WorldPictures.MistBox(index);
        // Names and picture paths count from 1, so index 0 gives Mist1 and the picture mist/1.
        Image mist = land.AddPlace($"Mist{index + 1}").sceneObject.Add<Image>();
        mist.Lend($"{Sheet}/mist/{index + 1}");
        // The mist box counts y downwards, the rectangle upwards, hence the sign: a corner at
        // (100, 50) becomes an offset of (100, -50).
        mist.rectangle.Pin(new(0, 1), corner * new Vector2(1, -1), size);
        return mist;
    }

    // All of a land can be clicked, and its name stands at its foot.
    private static WarmodeWorldViewChapterButton AddChapter(Transform land, Image mist, int index)
    {
        Vector2 place = WorldPictures.Places[index];
        // The offset is that of the area's top left corner, half the reach to the left of the
        // place and half above it. A place at (300, 200) gives (300 - 88, 65 - 200), that is (212,
        // -135).
        RectTransform area = land.AddPlace(string.Create(CultureInfo.InvariantCulture, $"Chapter{index + 1}"))
            .Pin(new(0, 1), new(place.X - reach.X / 2, reach.Y / 2 - place.Y), reach);
        (Vector2 corner, Vector2 size) = WorldPictures.MistBox(index);
        // The surface covers the mist box, but its offset counts from the area's corner, which
        // lies at place - reach / 2. With the place at (300, 200) and a box corner at (250, 150)
        // this gives (-50 + 88, -50 + 65), so (38, 15), and (38, -15) once y is turned.
        Image surface = area.AddPlace("Surface")
            .Pin(new(0, 1), (corner - place + reach / 2) * new Vector2(1, -1), size)
            .sceneObject.Add(new Image { blocksPointer = true });
        Transform slip = area.AddNameSlip(ChaptersConfigLoader.NameKey(index)).transform.parent!;
        slip.sceneObject.rectangle.Pin(new(.5f, 0), Vector2.Zero, slip.sceneObject.rectangle.sizeDelta);
        Image tick = slip.AddIcon("tick", name: "Completed").Free(),
            flag = area.AddIcon("flag", "/large", "Selected"),
            hand = area.AddPicture("lesson/hand", name: "Pointer");
        tick.rectangle.Pin(new(1, .5f), new(20, 2), tick.rectangle.sizeDelta);
        flag.rectangle.Pin(new(.5f), new(0, 18), new(64));
        hand.rectangle.Pin(new(.5f), new(62, 30), hand.rectangle.sizeDelta); // beside the name
        // Invite makes the hand grow and shrink, and scaling leaves the pivot where it is, so this
        // point of the hand stays still during the pulse.
        hand.rectangle.pivot = TutorialHighlightTemplate.HandTip;
        Button button = surface.sceneObject.AddClicking(new Button { image = surface });
        WarmodeWorldViewChapterButton chapter = area.sceneObject.Add(
            new WarmodeWorldViewChapterButton
            {
                touchPointer = hand.sceneObject,
                selectedIcon = flag,
                completedMark = tick.sceneObject,
                mist = mist,
                land = button,
            }
        );
        // Joined up only now, because the chapter requires the finished button when it is created,
        // while the button needs the chapter's method.
        button.clicked = chapter.Clicked;
        return chapter;
    }

    private static WarmodeWorldViewMentor AddMentor(Transform land, string[] figures)
    {
        Image speech = land.AddPicture("window/speech", 640, 116, "Mentor");
        speech.rectangle.Pin(new(.5f, 0), new(30, 8), new(640, 116));
        speech.blocksPointer = true;
        Label words = speech.transform.AddText(TextStyles.Message, align: new(0, .5f), wraps: true, name: "Words");
        words.rectangle.Stretch(Portrait, 12, 62, 12);
        Image onward = speech.transform.AddIcon("forward", name: "Onward");
        onward.rectangle.Pin(new(1, 0), new(-14, 14), onward.rectangle.sizeDelta);
        for (int i = 0; i < figures.Length; i++)
        {
            // The last figure stands at -20 and earlier ones 78 further left each: a single
            // speaker is at -20, two are at -98 and -20. As a face is 104 wide, neighbours overlap
            // by 26.
            RectTransform face = speech
                .transform.AddPlace("Speaker")
                .Pin(new(0, .5f), new(-20 - 78 * (figures.Length - 1 - i), 8), new(Portrait));
            face.AddPicture("portrait/ours/big").rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
            Image bust = face.AddPlace("Face", Portrait, Portrait).sceneObject.Add<Image>();
            bust.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
            bust.Lend(Speakers.PortraitOf(figures[i]));
        }
        WarmodeWorldViewMentor mentor = speech.sceneObject.Add(
            new WarmodeWorldViewMentor
            {
                description = words.Get<LocalizedText>(),
                group = speech.sceneObject.Add(new CanvasGroup { fadesAsOne = true }),
            }
        );
        // The speech blocks the pointer, so it needs its own way to be clicked away. Leave ignores
        // clicks until the speaker has fully appeared.
        speech.sceneObject.Add(
            new Button
            {
                image = speech,
                isDefault = true,
                clicked = mentor.Leave,
            }
        );
        // A speech is built for each land but stays hidden until WarmodeWorldViewMentor.Show
        // switches on the one that is needed.
        speech.sceneObject.active = false;
        return mentor;
    }
}
