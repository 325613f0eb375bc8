/*
 * Damages one sound text in a single place per case and checks what StrictJson makes of it, then
 * checks how ids pass through two JSON libraries. Each text goes through a file in a fresh folder,
 * because the faults are told with the file's path. ReadFile works in two ways here: without a
 * callback a fault throws, with one it is handed over and the rest is still read.
 */
using System.Text;
using System.Text.Json;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Common.Json;

public sealed class StrictJsonTests
{
    private sealed record Chest(
        string id,
        int price,
        IntVector2 place,
        string[] things,
        Dictionary<Id<Kind.CurrencyName>, int>? cost = null
    );

    private const string Sound = """{"id": "OAK", "price": 3, "place": {"x": 1, "y": 2}, "things": ["HAT"], "cost": {"gold": 5}}""";

    [Theory]
    [InlineData("price", "prise", "line 1, $.prise: is no field that is known here: 'price' is meant?")]
    [InlineData("\"price\": 3, ", "", "line 1, $: lacks the field 'price'.")]
    [InlineData("\"price\": 3", "\"price\": \"much\"", "line 1, $.price: The JSON value could not be converted to System.Int32.")]
    [InlineData("\"price\": 3", "\"price\": 3, \"price\": 4", "line 1, $.price: stands there twice.")]
    [InlineData("[\"HAT\"]", "[\"HAT\", null]", "line 1, $.things[1]: is empty.")]
    [InlineData("[\"HAT\"]", "\"HAT\"", "line 1, $.things: must be a list.")]
    [InlineData("\"x\": 1, ", "", "line 1, $.place: lacks the field 'x'.")]
    public void A_file_with_a_fault_is_refused_and_the_check_still_reads_the_rest(string right, string wrong, string told)
    {
        using FreshFolder folder = new();
        File.WriteAllText(folder["chest.json"], Sound.Replace(right, wrong, StringComparison.Ordinal));
        Assert.Throws<ContentException>(() => StrictJson.ReadFile<Chest>(folder["chest.json"]));
        List<string> faults = [];
        Chest? read = StrictJson.ReadFile<Chest>(folder["chest.json"], fault => faults.Add(fault.Message));
        // One mistake gives one fault: 'prise' is told as a misspelling and not a second time as a
        // missing 'price'.
        Assert.Equal([$"{folder["chest.json"]}: {told}"], faults);
        Assert.Equal("OAK", read!.id);
        Assert.Equal(5, read.cost![new("gold")]);
    }

    [Fact]
    public void A_file_may_come_from_an_editor_that_marks_its_encoding()
    {
        using FreshFolder folder = new();
        // Given Encoding.UTF8, WriteAllText puts a byte order mark before the first brace; without
        // an encoding it writes none.
        File.WriteAllText(folder["chest.json"], Sound, Encoding.UTF8);
        Assert.Equal("OAK", StrictJson.ReadFile<Chest>(folder["chest.json"]).id);
    }

    [Fact]
    public void An_id_is_a_plain_text_for_every_reader()
    {
        Id<Kind.Hero> wren = new("WREN");
        Assert.Equal("\"WREN\"", JsonSerializer.Serialize(wren));
        Assert.Equal(wren, StrictJson.Read<Id<Kind.Hero>>(Encoding.UTF8.GetBytes("\"WREN\""), ""));
        // The id is key and value at once, since a serializer turns dictionary keys into text by
        // another way than values.
        Assert.Equal(
            "{\"WREN\":\"WREN\"}",
            Newtonsoft.Json.JsonConvert.SerializeObject(new Dictionary<Id<Kind.Hero>, Id<Kind.Hero>> { [wren] = wren })
        );
        Assert.Equal(
            wren,
            Newtonsoft.Json.JsonConvert.DeserializeObject<Dictionary<Id<Kind.Hero>, Id<Kind.Hero>>>("{'WREN': 'WREN'}")![wren]
        );
    }
}
