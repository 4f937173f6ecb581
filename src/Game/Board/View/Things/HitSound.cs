namespace orvel.game;

/// <summary>What a hit on a piece sounds like, by what is left of it.</summary>
internal static class HitSound
{
    public static string? Of(ElementModel piece) => piece.type switch
    {
        ElementType.CupCake => "Obstacle_Teacup_Clear",
        ElementType.Waffle => "Obstacle_Book_Decrease",
        ElementType.Stone => piece.isDead ? "Stone_Clear_Ver_1_Nrm" : "Stone_Crack_Ver_1_Nrm",
        ElementType.MiceBox => "Obstacle_Frame_Decrease",
        ElementType.AntiqueBox or ElementType.Treasure => "Obstacle_Box_Decrease",
        ElementType.Button => "Button_And_String_Decrease_Ver_1_Nrm",
        ElementType.Lock => "Key_Hit_Door_Ver_1",
        ElementType.Door => piece.isDead ? "Door_Open_Ver_2" : "Key_Hit_Door_Ver_1",
        ElementType.CottonCandy => "Obstacle_Soap_Clear",
        ElementType.AddStep => "Obstacle_ExtraMove_Clear",
        ElementType.ColorCopier => "Obstacle_Mirror_Transform",
        ElementType.Climber => "Balloon_Fly_Away_Ver_1_Nrm",
        ElementType.Umbrella when !piece.isDead => "Umbrella_Match_Ver_1",
        ElementType.Table => piece.isDead ? "Tables_Collected_Ver_1" : "Tables_Match_Ver_1",
        ElementType.Lamp when !piece.isDead => "Lamp_Turn_On_Ver_1",
        ElementType.CuckooClock => piece.hp switch { 2 => "Cuckoo_Close_SFX_Ver_1", 1 => "Cuckoo_Open_SFX_Ver_1", _ => "Cuckoo_Clear_SFX_Ver_1" },
        ElementType.Statue => piece.isDead ? "Statue_Clear_Ver_3" : "Statue_Decrease_Ver_1",
        ElementType.Telephone => "Telephone_Clear_Ver_2",
        ElementType.FireWork => piece.isDead ? "Candelabra_Lit_2_Ver_1" : "Candelabra_Lit_1_Ver_1",
        ElementType.Key => "Key_Clear_Ver_1",
        ElementType.HoneyJar => "Honey_Jar",
        ElementType.JamJar => "Jam_Jar",
        ElementType.PopcornBucket => "Purple_Box_Tap_On_Ver_1_Nrm",
        ElementType.Gift => "Gift_Open",
        _ => null,
    };
}
