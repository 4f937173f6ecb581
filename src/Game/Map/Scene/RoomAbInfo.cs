namespace orvel.game;

/// <summary>The bundles that rooms, maps and every start need where they are fetched from a server.</summary>
public static class RoomAbInfo
{
    /// <summary>By area: its scenes and icons, who comes with it, and for the first area of a map that map's ground.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> roomAbs = new Dictionary<string, string[]>
    {
        ["Doorway"] = ["doorway_skinicons.ab", "env_house_default.ab", "env_house_common.ab"],
        ["Entrance"] =
        [
            "entrance_cutscence.ab", "entrance_skinicons.ab", "entrance_taskicons.ab", "c1.ab", "c1_model.ab", "c2.ab", "c3.ab",
            "c3_model.ab", "c4.ab", "c4_model.ab", "c5.ab", "c5_model.ab",
            "c6.ab", "c6_model.ab", "c7.ab", "c7_model.ab", "c101.ab",
            "c102.ab", "c103.ab", "c104.ab", "c104_model.ab", "c105.ab", "c105_model.ab",
        ],
        ["Bedroom"] = ["bedroom_cutscence.ab", "bedroom_skinicons.ab", "bedroom_taskicons.ab", "c8.ab", "c8_model.ab"],
        ["GardenLibrary"] = ["gardenlibrary_cutscence.ab", "gardenlibrary_skinicons.ab", "gardenlibrary_taskicons.ab"],
        ["Garden"] = ["garden_cutscence.ab", "garden_skinicons.ab", "garden_taskicons.ab", "c9.ab", "c9_model.ab"],
        ["DiningRoom"] =
        [
            "diningroom_cutscence.ab", "diningroom_skinicons.ab", "diningroom_taskicons.ab", "c10.ab", "c10_model.ab",
        ],
        ["KitchenRoom"] =
        [
            "kitchenroom_cutscence.ab", "kitchenroom_skinicons.ab",
            "kitchenroom_taskicons.ab", "c11.ab", "c11_model.ab", "c12.ab",
            "c12_model.ab",
        ],
        ["Garage"] = ["garage_cutscence.ab", "garage_skinicons.ab", "garage_taskicons.ab"],
        ["ServantRoom"] =
        [
            "servantroom_cutscence.ab", "servantroom_skinicons.ab",
            "servantroom_taskicons.ab", "c13.ab", "c13_model.ab", "c14.ab",
            "c14_model.ab",
        ],
        ["Ballroom"] = ["ballroom_cutscence.ab", "ballroom_skinicons.ab", "ballroom_taskicons.ab", "c15.ab", "c15_model.ab"],
        ["Lounge"] = ["lounge_cutscence.ab", "lounge_skinicons.ab", "lounge_taskicons.ab"],
        ["Conservatory"] = ["conservatory_cutscence.ab", "conservatory_skinicons.ab", "conservatory_taskicons.ab"],
        ["Study"] = ["study_cutscence.ab", "study_skinicons.ab", "study_taskicons.ab"],
        ["Courtyard"] = ["courtyard_cutscence.ab", "courtyard_skinicons.ab", "courtyard_taskicons.ab", "c16.ab", "c16_model.ab"],
        ["Gallery"] = ["gallery_cutscence.ab", "gallery_skinicons.ab", "gallery_taskicons.ab"],
        ["Studio"] = ["studio_cutscence.ab", "studio_skinicons.ab", "studio_taskicons.ab"],
        ["TreeHouse"] = ["treehouse_skinicons.ab", "c17.ab", "c17_model.ab"],
        ["GameRoom"] = ["gameroom_cutscence.ab", "gameroom_skinicons.ab", "gameroom_taskicons.ab"],
        ["Attic"] = ["attic_cutscence.ab", "attic_skinicons.ab", "attic_taskicons.ab"],
        ["IsDoorway"] =
        [
            "isdoorway_cutscence.ab", "isdoorway_skinicons.ab",
            "isdoorway_taskicons.ab", "env_imentrancelock.ab", "env_ihallwaylock.ab",
            "env_ihallwaylock_png.ab", "env_icastellowroomlock.ab", "env_icastellowroomlock_png.ab", "env_ibeachlock.ab",
            "env_idiningroomlock.ab", "env_iplayersroomlock.ab",
            "env_istudylock.ab", "env_icourtyardlock.ab", "env_island_default.ab",
            "env_island_common.ab",
        ],
        ["IMEntrance"] =
        [
            "imentrance_cutscence.ab", "imentrance_skinicons.ab", "imentrance_taskicons.ab", "c18.ab", "c18_model.ab", "c100.ab",
        ],
        ["IHallway"] = [],
        ["ICastellowRoom"] = ["icastellowroom_cutscence.ab", "icastellowroom_skinicons.ab", "icastellowroom_taskicons.ab"],
        ["IBeach"] = ["ibeach_cutscence.ab", "ibeach_skinicons.ab", "ibeach_taskicons.ab", "brannick_model.ab"],
        ["IDiningRoom"] = [],
        ["IPlayersRoom"] = [],
        ["IStudy"] = [],
        ["ICourtyard"] = [],
        ["BeachParty"] = ["env_beachparty_default.ab"],
    };

    /// <summary>By map: what must be there before it can be entered.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> AB_ALL_NESSARY_NAMES = new Dictionary<string, string[]>
    {
        ["House"] = ["DoorwayPrefab.ab", "Doorway_SkinIcons.ab", "env_house_default.ab"],
        ["Island"] =
        [
            "env_imentrancelock.ab", "env_ihallwaylock.ab", "env_ihallwaylock_png.ab", "env_icastellowroomlock.ab",
            "env_icastellowroomlock_png.ab", "env_ibeachlock.ab",
            "env_idiningroomlock.ab", "env_iplayersroomlock.ab", "env_istudylock.ab",
            "env_icourtyardlock.ab", "IsDoorwayPrefab.ab", "IsDoorway_Cutscence.ab",
            "IsDoorway_SkinIcons.ab", "IsDoorway_TaskIcons.ab",
            "env_island_default.ab",
        ],
        ["BeachParty"] = ["BeachPartyPrefab.ab", "env_beachparty_default.ab"],
    };

    /// <summary>What every start needs.</summary>
    public static readonly IReadOnlyList<string> AB_SMALL_NECESSARY_NAMES =
    [
        "fonts.ab", "shader.ab", "three_d.ab", "Env_common_ui.ab", "c1.ab",
        "c2.ab", "c3.ab", "c4.ab", "c5.ab", "c6.ab", "c1_model.ab",
        "c3_model.ab", "c4_model.ab", "c103.ab", "c102.ab", "c5_model.ab", "c6_model.ab", "c7_model.ab", "c7.ab", "c101.ab",
        "Entrance_SkinIcons.ab", "Entrance_TaskIcons.ab", "Doorway_SkinIcons.ab", "env_house_default.ab", "env_house_common.ab",
        "env_AtticLock.ab", "env_CourtyardLock.ab", "env_BallroomLock.ab", "env_BedroomLock.ab", "env_GameRoomLock.ab",
        "env_DiningRoomLock.ab", "env_GalleryLock.ab", "env_GardenLibraryLock.ab", "env_GardenLock.ab", "env_KitchenRoomLock.ab",
        "env_LoungeLock.ab", "env_ServantRoomLock.ab", "env_StudioLock.ab", "env_StudyLock.ab", "env_GarageLock.ab",
        "env_ConservatoryLock.ab", "env_ConservatoryLock_png.ab", "env_StudyLock_png.ab", "env_CourtyardLock_png.ab",
        "env_BedroomLock_png.ab", "env_GalleryLock_png.ab", "DoorwayPrefab.ab", "EntrancePrefab.ab", "Entrance_Cutscence.ab",
        "env_GardenLock_png.ab", "env_KitchenRoomLock_png.ab", "env_GardenLibraryLock_png.ab", "env_DiningRoomLock_png.ab",
        "env_ServantRoomLock_png.ab", "env_BallroomLock_png.ab",
        "env_LoungeLock_png.ab", "env_StudioLock_png.ab", "env_TreeHouseLock.ab",
        "env_TreeHouseLock_png.ab", "env_GameRoomLock_png.ab", "env_AtticLock_png.ab",
    ];

    /// <summary>What the maps that are open to a player need, and then what every start needs. Names may come twice.</summary>
    public static IEnumerable<string> NeededBy(UserModel user) => AB_ALL_NESSARY_NAMES
        .Where(map => AreaConfig.Current.mapEntrance.GetValueOrDefault(map.Key)?.IsActive(user) == true)
        .SelectMany(map => map.Value).Concat(AB_SMALL_NECESSARY_NAMES);
}
