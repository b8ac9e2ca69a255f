-- All ships of the player: the list shows itself. Template: GUI/Page/Ships.
require "lobby/Page"

ShipsPage = Class("ShipsPage", Page)
