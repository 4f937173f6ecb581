namespace orvel.game;

/// <content>The boards, the top row first. "_" is a cell without anything, "." none at all.</content>
internal sealed partial class ThingsDemo
{
    private static readonly Dictionary<string, string> Boards = new()
    {
        ["layers"] = """
            r/IceLayer2 b/IceLayer2 y/IceLayer2 g/IceLayer1 p/IceLayer1 k/IceLayer1 r/Honey1 b/Honey1 g/Honey1
            r/Tiles3 b/Tiles3 y/Tiles3 g/Tiles2 p/Tiles2 k/Tiles2 r/Tiles1 b/Tiles1 n/Tiles1
            r/Jam b/Jam y/Jam g/Jam p/Jam k/Jam n/Jam b g
            r/Pretzel2 b/Pretzel2 y/Pretzel2 g/Pretzel1 p/Pretzel1 k/Pretzel1 r/Bubble1 b/Bubble1 y/Bubble1
            r/IceBlock2 b/IceBlock2 y/IceBlock2 g/IceBlock1 p/IceBlock1 k/IceBlock1 n/IceBlock1 b g
            r/Container3 b/Container3 y/Container3 g/Container2 p/Container2 k/Container2 r/Container1 b/Container1 n/Chain1#4
            Lock#1 r/Chain1#1 b/Chain1#1 g/Chain1#1 Lock#2 r/Chain1#2 b/Chain1#2 Lock#4 r/Chain1#4
            """,
        ["machines"] = """
            HoneyJar1:1 HoneyJar1:2 JamJar PopcornBucket BubbleNozzle EndlessWell Alternater:0 Alternater:1 ColorCopier
            Clock1:9#1 Clock1:8#2 Clock1:12#3 Clock1:20#4 Clock1:3#5 CuckooClock2 CuckooClock1 Telephone1:1 Telephone1:2
            Lawnmower9#1< Lawnmower9#2> Lawnmower9#3^ Lawnmower9#4v PowerSupply Lampe Book#2 RedCarpetRolls CottonCandyCreator
            AddStep:1 AddStep:2 AddStep:3 AddStep:5 _ _ _ TrainTicket TrainStation
            _ _ _ _ _ _ _ TrainCarriage:1 TrainCarriage:2
            Table8 _ Table5 _ Treasure5 _ _ _ r
            """,
        ["creatures"] = """
            Climber#1 Climber#2 Climber#3 Climber#4 Climber#5 Climber#6 Climber#7 Mushroom:1 Mushroom
            Gift#1 Gift#2 Gift#3 Gift#4 Gift#5 Gift#6 Gift#7 WaterPot#1 WaterPot#2
            Fish#1 Fish#2 Fish#3 Fish#4 Fish#5 Fish#6 Fish#7 Fairy FairyDestination
            FlyMob2#1 FlyMob2#2 FlyMob2#3 FlyMob2#4 FlyMob1#5 FlyMob1#6 FlyMob1#7 Lollipop WaterPot#4
            MarkedJelly#1 MarkedJelly#2 MarkedJelly#3 MarkedJelly#4 MarkedJelly#5 MarkedJelly#6 MarkedJelly#7 Statue3 Statue2
            AntiqueBox5 AntiqueBox4 AntiqueBox3 AntiqueBox2 AntiqueBox1 MiceBox4 MiceBox3 MiceBox2 MiceBox1
            """,
        ["pieces"] = """
            Waffle6 Waffle5 Waffle4 Waffle3 Waffle2 Waffle1 Stone2 Stone1 CupCake
            Button4:1 Button4:1 Button3:2 Button2:3 Button1:4 Lock#1 Lock#2 Lock#3 Lock#4
            r b MusicNote:1 MusicNote:2 MusicNote:3 Lock#5 Lock#6 Lock#7 CupCake
            Lamp2 Lamp2 Lamp2 FireWork3 FireWork2 FireWork1 Key#1 Key#2 Key#3
            Key#4 Key#5 Key#6 Key#7 r b y g p k
            _ _ _ _ _ _ _ _ r
            Umbrella _ Umbrella:2 _ Umbrella:4 _ Door5 _ b
            """,
        ["toys"] = """
            _/IceLayer1 _/IceLayer1 _/IceLayer1 . . . . .
            _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 . . .
            _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1
            _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1 _/IceLayer1
            """,
        ["ways"] = """
            r b/Portal1 g y p r b y r
            b/Belt1:4 g/Belt4:4 y/Belt4:2 r b y g p b
            r/Belt3:1 b/Belt3:3 g/Belt2:3 y p r/Curtain b g y
            CottonCandy CottonCandy CottonCandy b/Portal2 r b g y g
            CottonCandy r CottonCandyCreator y b r y b r
            r g b b/Rug2 g/Rug4 b/Curtain1 g r b
            TrainCarriage:2/Track8:16 TrainCarriage:1/Track8:16 r/Track8:16 b/Track8:16 y/Track8:4 r b y g
            r/IceLayer1 b/IceLayer1 y/IceLayer1 g/IceLayer1 TrainStation/Track2:4 r/IceLayer1 b/IceLayer1 g y/Exit
            r/IceLayer1 b/IceLayer1 g/IceLayer1 y/IceLayer1 r b/IceLayer1 g/IceLayer1 y/Exit r/Exit
            """,
    };

    /// <summary>What some boards have besides cells: things that hide in them, and walls.</summary>
    private static readonly Dictionary<string, string> GridMembers = new()
    {
        ["toys"] = """
            ,"collections":[{"type":1,"direction":1,"row":0,"col":0,"rowSpan":4,"colSpan":3},
            {"type":1,"direction":1,"row":0,"col":3,"rowSpan":3,"colSpan":2},
            {"type":1,"direction":1,"row":0,"col":5,"rowSpan":2,"colSpan":2},
            {"type":1,"direction":1,"row":0,"col":7,"rowSpan":2,"colSpan":1}]
            """,
        ["ways"] = """
            ,"collections":[{"type":1,"direction":1,"row":0,"col":0,"rowSpan":2,"colSpan":1},
            {"type":1,"direction":4,"row":0,"col":2,"rowSpan":1,"colSpan":2},
            {"type":2,"direction":1,"row":0,"col":5,"rowSpan":2,"colSpan":2}],
            "borders":{"10":{"1":{"isSteady":true},"3":{"isSteady":true}},"9":{"4":{"isSteady":true}},
            "6":{"13":{"isSteady":false,"hp":1},"15":{"isSteady":false,"hp":1}}}
            """,
    };
}
